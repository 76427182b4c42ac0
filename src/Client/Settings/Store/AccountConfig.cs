namespace Morvik.Context.PlayerPrefsService;

/// <summary>What the game keeps about the account that is signed in.</summary>
public static class AccountConfig
{
    static RecordStorageService.RecordBlock Block => PrefsBlocks.Get(ZovAuthService.dravonoID);

    public static bool isTutorialAutoUseItems
    {
        get => Block.Get("TutorialAutoUseItemsKey", false);
        set => Block.Set("TutorialAutoUseItemsKey", value);
    }
}

namespace Morvik.Context.PlayerPrefsService;

/// <summary>Settings of the signed-in account on this device.</summary>
public static class AccountConfig
{
    static RecordStorageService.RecordBlock Block => PrefsBlocks.Get(ZovAuthService.dravonoID);

    public static bool isTutorialAutoUseItems
    {
        get => Block.Get("TutorialAutoUseItemsKey", false);
        set => Block.Set("TutorialAutoUseItemsKey", value);
    }
}

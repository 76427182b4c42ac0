namespace Morvik.Context.PlayerPrefsService;

public static class GameLaunchSetting
{
    static readonly RecordStorageService.RecordBlock _recordBlock = PrefsBlocks.Get("GameLaunchSetting");

    /// <summary>ID of the account that was chosen when the game was last started.</summary>
    public static int selectAccountNo
    {
        get => _recordBlock.Get("SelectAccountNo", 0);
        set => _recordBlock.Set("SelectAccountNo", value);
    }
}

using System.Collections;

public sealed partial class InitGameSystem
{
    /// <summary>
    /// Says what failed, with a number for those who help. The player may go to the game's page, or leave the game where
    /// there is none; with retry, the caller tries again when the dialog is closed.
    /// </summary>
    public static IEnumerator OfficialSiteDialogTask(string msg, string err_code, bool useRetry)
    {
        Log.Warning("start", $"{msg} ({err_code})");
        var page = GameSystemBase.IsAndroidTVPlatform() ? "" : MorvikSetting.Instance.MarketUrlOnPlatform ?? "";
        var text = $"{msg}({StringTable.SystemUI39}{err_code})";
        var label = page.Length > 0 ? StringTable.SystemUI32 : StringTable.SystemUI51;
        var isLeaving = !useRetry;
        if (useRetry)
            yield return CommonApiBase.YesNoDialogTask(isYes => isLeaving = isYes, StringTable.SystemUI4, text, label, StringTable.RetryUI1);
        else
            yield return CommonApiBase.MessageBoxTask(null, StringTable.SystemUI4, text, label);
        if (isLeaving && page.Length == 0)
            yield return CommonUtil.QuitTask();
        if (isLeaving)
            Device.Main.OpenAddress(page);
        yield return new Seconds(1);
    }
}

using System.Collections;

public sealed partial class InitGameSystem
{
    /// <summary>
    /// Says what failed, with a number for those who help, and offers the game's page. With retry the caller tries again
    /// when the dialog is closed; whoever does not want that may leave the game where there is no page.
    /// </summary>
    public static IEnumerator OfficialSiteDialogTask(string msg, string err_code, bool useRetry)
    {
        Log.Warning("start", $"{msg} ({err_code})");
        var page = GameSystemBase.IsAndroidTVPlatform() ? "" : MorvikSetting.Instance.MarketUrlOnPlatform ?? "";
        var text = $"{msg} ({StringTable.SystemUI39}{err_code})";
        var isPageWanted = !useRetry && page.Length > 0;
        if (!useRetry)
            yield return CommonApiBase.MessageBoxTask(null, StringTable.SystemUI4, text, page.Length > 0 ? StringTable.SystemUI32 : StringTable.OkUI1);
        else
        {
            var isLeaving = false;
            yield return CommonApiBase.YesNoDialogTask(isYes => isLeaving = isYes, StringTable.SystemUI4, text,
                page.Length > 0 ? StringTable.SystemUI32 : StringTable.SystemUI51, StringTable.RetryUI1);
            if (isLeaving && page.Length == 0)
                yield return CommonUtil.QuitTask();
            isPageWanted = isLeaving;
        }
        if (isPageWanted)
            Device.Main.OpenAddress(page);
        yield return new Seconds(1);
    }
}

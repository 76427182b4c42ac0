using System.Collections;

public sealed partial class InitGameSystem
{
    /// <summary>Shows an error like <see cref="OfficialSiteDialogTask"/>, but only after the logo has appeared.</summary>
    public IEnumerator ShowOfficialSiteDialog(string msg, string err_code, bool useRetry)
    {
        yield return new Until(() => AllowShowDialog);
        yield return OfficialSiteDialogTask(msg, err_code, useRetry);
    }

    /// <summary>
    /// Shows an error with a code for the support team, and offers to open the game's web page. If useRetry is true, the caller tries again
    /// after the dialog has closed. If there is no web page, the player can close the game instead.
    /// </summary>
    public static IEnumerator OfficialSiteDialogTask(string msg, string err_code, bool useRetry)
    {
        Log.Warning("start", $"{msg} ({err_code})");
        var page = GameSystemBase.IsAndroidTVPlatform() ? "" : MorvikSetting.Instance.MarketUrlOnPlatform ?? "";
        var hasPage = page.Length > 0;
        var title = StringTable.SystemUI4;
        var text = $"{msg} ({StringTable.SystemUI39}{err_code})";
        var isYes = true;
        if (!useRetry)
            yield return CommonApiBase.MessageBoxTask(null, title, text, hasPage ? StringTable.SystemUI32 : StringTable.OkUI1);
        else if (hasPage)
            yield return CommonApiBase.YesNoDialogTask(yes => isYes = yes, title, text, StringTable.SystemUI32, StringTable.RetryUI1);
        else
            yield return CommonApiBase.YesNoDialogTask(yes => isYes = yes, title, text, StringTable.RetryUI1, StringTable.SystemUI51);

        if (hasPage && isYes)
            Device.Main.OpenAddress(page);
        else if (!hasPage && !isYes)
            yield return CommonUtil.QuitTask();
        yield return new Seconds(1);
    }
}

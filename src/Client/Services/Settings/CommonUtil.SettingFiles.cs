using System.Collections;
using System.Text;
using static LanguageType;

// Downloads the settings files of the region. Callbacks receive true on success, then the error of the download and the error of reading
// the file.
public partial class CommonUtil
{
    public static IEnumerator DownloadMorvikSettingXml(Action<bool, string?, string?> dst)
    {
        yield return Services.mentenansSettingService.Refresh(null, true);

        LanguageType[] hosts = StringTable.languageType is Japanese or Korean or Taiwanese ? [Taiwanese, English] : [English, Taiwanese];
        string? text = null, error = null;
        foreach (var host in hosts)
        {
            yield return WWWUtil.HttpRequestWithRetryTask((t, e, _) => (text, error) = (t, e), GameConstants.GetMorvikSettingXmlURL(host), null);
            if (!string.IsNullOrEmpty(text))
                break;
        }
        Install<MorvikSetting>(text, error, dst, setting =>
        {
            MorvikSetting.Instance = setting;
            setting.UpdateCurrentServerInfo();
        });
    }

    public static IEnumerator DownloadPlannerSettingXml(Action<bool, string?, string?> dst) =>
        WWWUtil.HttpRequestWithRetryTask((text, error, _) => Install<PlannerSetting>(text, error, dst, setting =>
        {
            PlannerSetting.instance = setting;
            eventTimeOffset = new TimeSpan(setting.correctionUTCTimeHours, setting.correctionUTCTimeMinute, 0);
        }), GameConstants.PlannerSettingFileURL, null);

    /// <summary>Downloads the general settings of the region. If that fails, the game quits.</summary>
    public static IEnumerator UpdateMorvikSettingsInfo() => DownloadOrQuit(DownloadMorvikSettingXml);

    /// <summary>Downloads the settings that the game's planners can change. If that fails, the game quits.</summary>
    public static IEnumerator UpdatePlannerSettingsInfo() => DownloadOrQuit(DownloadPlannerSettingXml);

    static IEnumerator DownloadOrQuit(Func<Action<bool, string?, string?>, IEnumerator> download)
    {
        var isDone = false;
        var error = (string?)null;
        yield return Try();
        if (!isDone)
        {
            yield return NetManager.inst.AwaitServer();
            yield return Try();
        }
        if (isDone)
            yield break;
        DeleteConnectDialog();
        yield return ShowErrorDialogAndQuit(StringTable.SystemUI12, error);

        IEnumerator Try() => download((isSuccess, fetching, reading) => (isDone, error) = (isSuccess, fetching ?? reading));
    }

    // Applies the settings from a file. If the file cannot be read, the old settings stay in use.
    static void Install<T>(string? text, string? error, Action<bool, string?, string?> dst, Action<T> install)
    {
        if (string.IsNullOrEmpty(text))
        {
            dst(false, error, null);
            return;
        }
        T setting;
        try
        {
            setting = LoadFromXmlBinThrowsException<T>(Encoding.UTF8.GetBytes(text));
        }
        catch (InvalidOperationException e)
        {
            dst(false, null, e.GetBaseException().Message);
            return;
        }
        install(setting);
        dst(true, null, null);
    }
}

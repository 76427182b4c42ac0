using System.Collections;
using Morvik.Context.PlayerPrefsService;

// Loads the settings that are needed before the player's account is opened.
public sealed partial class InitGameSystem
{
    const int MostCacheDays = 150;

    IEnumerator PrepareDevice()
    {
        if (!Device.Main.CanReach(GameConstants.GetMorvikSettingXmlHost(StringTable.languageType)))
        {
            yield return CommonApiBase.MessageBoxTask(StringTable.LoginUI_Error);
            yield return CommonUtil.QuitTask();
        }
        yield return Morvik.CommonUtil.CheckEmergencyStop(_ => { });
        Screen.Main.KeepsAwake = CommonApi.LoadSleepStop(true);
        Clock.TargetFrameRate = 60;
        CanvasManager.instance.UpdateCanvasSize();
        PluginReceiver.Create();
    }

    static IEnumerator LoadSettings()
    {
        while (true)
        {
            var region = (false, (string?)null, (string?)null);
            var planner = (false, (string?)null, (string?)null);
            yield return CommonUtil.DownloadMorvikSettingXml((isSuccess, fetching, reading) => region = (isSuccess, fetching, reading));
            yield return CommonUtil.DownloadPlannerSettingXml((isSuccess, fetching, reading) => planner = (isSuccess, fetching, reading));
            if (region.Item1 && planner.Item1)
                break;
            var isUnreadable = (region.Item3 ?? planner.Item3) is not null;
            yield return OfficialSiteDialogTask(StringTable.SystemUI12, isUnreadable ? "60" : "30", useRetry: true);
        }

        if (Version.TryParse(PlannerSetting.instance.version, out var planned))
            ApplicationConfig.plannerVersion = planned;
        NetManager.originServerGroupNo = ServerInfo.currentServerInfo!.serverGroupNo;
        var data = MorvikSetting.Instance.GetDataOnPlatform();
        // Settings such as keys and drafts of letters belong to the player, so other people's servers cannot delete them.
        foreach (var key in UserFolders.IsVisit ? [] : data?.PlayerPrefsDelKey ?? [])
            Preferences.Delete(key);
        if (!UserFolders.IsVisit && MorvikSetting.Instance.CachingExpirationDelayDay is >= 0 and <= MostCacheDays and var days)
            BundleCache.KeptFor = TimeSpan.FromDays(days);
        if (data?.NoticeMessage is { Length: > 0 } notice)
            yield return CommonApiBase.MessageBoxTask(StringTable.SystemUI53, notice);
    }

    // Deletes downloads and shop pages that an earlier version of the game has cached, if this version cannot use them.
    static IEnumerator ClearOldDownloads()
    {
        if (!ApplicationConfig.isFirstLaunch && ApplicationConfig.lastCacheAbortVersion < GameConstants.assetBundleClearVersion)
        {
            var patience = WindowDialog.Create("", StringTable.SystemUI60);
            yield return new RealSeconds(1);
            CommonUtil.CleanCache();
            patience.Close();
            yield return OkDialog.Create(null, "", StringTable.SystemUI61, StringTable.CloseUI1);
        }
        if (!ApplicationConfig.isFirstLaunch && ApplicationConfig.lastWebShopCacheAbortVersion < GameConstants.webShopClearVersion)
            PaidShopUtil.DeleteCacheAll();
        ApplicationConfig.lastCacheAbortVersion = GameConstants.assetBundleClearVersion;
        ApplicationConfig.lastWebShopCacheAbortVersion = GameConstants.webShopClearVersion;
    }
}

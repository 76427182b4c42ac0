using System.Collections;
using Morvik.Context;
using static Morvik.Context.PlayerPrefsService.ApplicationConfig;

// First steps of the login: checks whether this client may still be used, and clears the previous map.
partial class FieldLogin
{
    const float MusicFade = 1.5f;

    TaskHandle fadeOut = null!;

    IEnumerator CheckSettings()
    {
        ZovPushService.LastLogin();
        if (!asked.isCheckAppVersion)
            yield break;
        SceneManager.invalidGamePlay = true;
        var isChanged = false;
        yield return CommonUtilBase.WhileConnecting(CommonUtil.CheckMorvikSettingTask(changed => isChanged = changed, notUpdateOnChanged: !asked.skipBackTitle));
        if (!isChanged || asked.skipBackTitle)
            yield break;
        yield return OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.ApplicationMasterUpdateTitle),
            StringTable.GetStringTable(StringTable.TableData.ApplicationMasterUpdateText));
        LogOut(toTitle: true);
    }

    IEnumerator CheckPlannerVersion()
    {
        var isLoaded = false;
        yield return CommonUtil.DownloadPlannerSettingXml((isDone, _, _) => isLoaded = isDone);
        if (isLoaded && Version.TryParse(PlannerSetting.instance.version, out var version))
        {
            var isOutdated = hasPlannerVersion && plannerVersion != version;
            plannerVersion = version;
            if (isOutdated)
                yield return CommonUtil.ApplicationQuitByDataUpdate();
        }
        yield return net.FirstLoginLog(FirstLaunchState.BeginLogin);
    }

    IEnumerator LeaveLastField()
    {
        net.b_login_task_working = true;
        net.isLoginProgress = true;
        if (asked.info is { } info)
        {
            player.playerNo = info.PlayerNo;
            player.playerName = info.CharaName ?? "";
        }
        net.ForgetRoom();
        net.isLogined = false;
        net.reloginState = NetManager.ReloginState.Observe;
        net.isMapStackHomeReturnReqesting = false;
        SceneManager.invalidGamePlay = true;

        UIManager.MainUIVisible = false;
        UIManager.inst.mainUI?.DestroyPvpPanel();
        UIManager.inst.mainUI?.DestroyEventIcon();
        PickupEventListExec.Leave();
        UIManager.DestroyExitButton();
        GELM.DamageView.Instance.DestroyAll();
        ExpView.Instance.DestroyAll();
        net.isDamageAnnul = false;
        net.SpecifiedSecondDamageAnnulStop();
        player.InitPC();
        GameSystem.inst.statusEffectData.Clear();
        FieldMusic.Leave(MusicFade);
        SceneManager.portalManager.Reset();
        LumoEventMenuManager.Delete();
        net.mapSpcState = default;
        if (asked.isLogin)
            FriendManager.m_inst?.ApplyListReset();
        fadeOut = net.StartTask(net.FadeOutTask());
        // Shows the loading window before the screen is completely black, because a long black screen would look like a crash.
        yield return new RealSeconds(NetManager.fadeTime / 2);
        net.InitProgressIndex();
        net.CreateLoadingWindow(true);
        yield return fadeOut;
    }

    // Waits for the resources that all maps need. They are loaded while the title screen is shown, so only players who start quickly have
    // to wait.
    IEnumerator WaitForResources()
    {
        var resources = SetupLoginResourceManager.instance;
        if (!resources.isDoneForLogin)
        {
            resources.SetupResources();
            net.CreateLoadingWindow(true);
            var start = resources.progressForLogin;
            net.progress_max = 100 - start;
            while (!resources.isDoneForLogin && resources.lastFailedAssetPath.Length == 0)
            {
                net.progress_current = resources.progressForLogin - start;
                yield return null;
            }
            net.InitProgressIndex();
        }
        if (resources.lastFailedAssetPath.Length == 0)
            yield break;
        Log.Error("login", $"Nobody can play without '{resources.lastFailedAssetPath}'. Building the content anew may help.");
        yield return CommonApiBase.MessageBoxTask($"{StringTable.SystemUI4}\n\n\n{StringTable.SystemUI5}");
        yield return CommonUtil.QuitTask();
    }

    IEnumerator ChooseWorld() => net.ChangeWorld(isReturning => isBackInOriginWorld = isReturning, mapNo);
}

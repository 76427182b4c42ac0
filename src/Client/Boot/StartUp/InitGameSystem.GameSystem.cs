using System.Collections;
using ChatRoom;
using Morvik.Context.PlayerPrefsService;

// Creates the objects that exist as long as the game runs, and contacts the title servers for the first time.
public sealed partial class InitGameSystem
{
    IEnumerator LoadMotionsAndIcons()
    {
        yield return GlobalResourceLoader.LoadSysmotions(["cm_standby"], MotionsLoaded, useDlFailDialog: true);
        if (GlobalResourceLoader.pathDownloadFailure is not null)
            yield return OfficialSiteDialogTask(StringTable.SystemUI12, "34", useRetry: false);
        SetupLoginResourceManager.instance.SetupResources();
        yield return atlases;
        if (!string.IsNullOrEmpty(err_text))
            yield return OfficialSiteDialogTask(StringTable.SystemUI12, "36", useRetry: false);
    }

    IEnumerator OpenGameSystem()
    {
        Get<NetManager>()?.Remove();
        yield return Scenes.Load(GameSystemScene.Name, onTop: true);
        yield return new Until(() => GameSystemBase.isInitFinished && PlayerController.inst.Exists());
        NetManager.OpenLoadingWindow = LoadingWindow.Create;
        UIManager.inst.CreateOverheadRoot();
        yield return null;
        // Reads the template of the main screen in this frame; the main screen is built in the next one, so that no single frame takes too
        // long.
        Templates.Find(UIManager.usesTouchLayout ? MainUI.Path : MainUI_Windows.Path);
        yield return null;
        UIManager.inst.CreateMainUI();
        yield return SceneManager.uiSoundManager.LoadSystem2DSound();
        err_text = null;
        yield return EffectManager.LoadShadowEffect(error => err_text = error);
        if (!string.IsNullOrEmpty(err_text))
            yield return OfficialSiteDialogTask(StringTable.SystemUI12, "36", useRetry: false);

        var managers = new SceneObject(nameof(PartyManager));
        managers.Add<PartyManager>();
        managers.Add<FriendManager>();
        managers.Add<HelpBookManager>();
        managers.Add<GuildManager>();
        managers.Add<ChatRoomManager>();
        managers.KeepAcrossScenes();
    }

    IEnumerator ContactTitleServer()
    {
        if (MorvikSetting.Instance.GetDataOnPlatform() is { IgnoreStartupWebApiAll: false, IgnoreStartupCourseInfoWebApi: false })
            yield return PayingCourseInfo.UpdateCourseInfo(null, this);
        else
            AccountInfo.inst.is_charged_course = true;
        yield return NetManager.inst.StartAuth();
        yield return SceneManager.serverTimeManager.UpdateSeverTimeChace();
        yield return CommonApi.KpiCallTaskNoAuth(KpiEventRequest.KpiType.TitleSetup);
    }

    static IEnumerator LoadCharactersAndTerms()
    {
        yield return GameSystem.inst.charaListDatas.UpdateCharaInfo();
        yield return ServerVersionCheck();
        yield return NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.FinishLoading);
        yield return DisplayTermsOfService();
        NetManager.inst.EndAuth();
    }

    static IEnumerator DisplayTermsOfService()
    {
        while (!NetManager.inst.isTermAgreeTime)
        {
            NetManager.inst.EndAuth();
            yield return TermManager.WaitForAgreement();
            yield return NetManager.inst.StartAuth();
            var result = ServerApiResult.GAMEAPIRESULT_FAIL;
            yield return CommonApi.TermsAgreeReportStart(reply => result = reply.result);
            if (result == ServerApiResult.GAMEAPIRESULT_OK)
                yield break;
            yield return CommonApiBase.MessageBoxTask($"{StringTable.SystemUI1}\n{StringTable.SystemUI5}");
            yield return CommonUtil.QuitTask();
        }
    }
}

using System.Collections;
using System.Runtime.CompilerServices;
using Config.Window;
using Morvik.Context;
using static InputController;
using static StringTable.TableData;
using static StringTable;

namespace Config;

/// <summary>One visit to the settings, from any menu.</summary>
public sealed class ConfigEditManager : Component
{
    public ConfigWindowController? windowMain { get; private set; }
    public ConfigSetting? setting { get; private set; }

    /// <summary>What explains the settings; none without such a page.</summary>
    public HelpBookElement? helpBookElement { get; private set; }
    public Action? destAction { get; private set; }
    public bool fromTitle { get; private set; }

    /// <summary>Something is asked, loaded or saved; until then nothing else begins.</summary>
    public bool isBusy { get; private set; }

    /// <param name="destAction">Told when the player is back.</param>
    /// <param name="fromTitle">No character plays yet.</param>
    public static ConfigEditManager Create(Action? destAction, bool fromTitle)
    {
        var manager = new SceneObject(nameof(ConfigEditManager)).Add<ConfigEditManager>();
        manager.StartTask(manager.Initialize(destAction, fromTitle));
        return manager;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        TitleControl.openSettings = closed => Create(closed, fromTitle: true);
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CONFIG, () =>
        {
            UIManager.MainUIVisible = false;
            return Create(() => UIManager.MainUIVisible = true, fromTitle: false).Object;
        });
    }

    public void OnClickClose() => Begin(() => CloseTask(true));
    public void OnClickCancel() => Begin(() => CloseTask(false));
    public void OnClickHelpbook() => Begin(HelpbookTask);
    public void OnClickDefault() => Begin(DefaultTask);
    public void OnClickClearCache() => Begin(CacheClearTask);
    public void OnClickPadEdit(PadInput.ActionType action, int index) => Begin(() => PadEditTask(action, index));
    public void OnClickPadReset() => Begin(PadDefaultTask);

    public void CreateWindow()
    {
        if (windowMain.Exists())
            return;
        windowMain = ConfigWindowController.Create(new(StringTable.GetStringTable(StringTable.TableData.OptionMenuUI1), setting!.data), null);
        windowMain.onClickClose.Add(OnClickClose);
    }

    public void DestroyWindow()
    {
        if (!windowMain.Exists())
            return;
        windowMain.onClickClose.Remove(OnClickClose);
        windowMain.ShutDown_Public();
    }

    // Where the whole interface is closed, the visit ends with it.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);

    protected override void OnDestroy() => setting?.Dispose();

    void Begin(Func<IEnumerator> task)
    {
        if (!isBusy)
            StartTask(task());
    }

    /// <summary>Ends the visit, and lets what was edited hold if it is to be saved.</summary>
    IEnumerator CloseTask(bool save)
    {
        isBusy = true;
        var isLogRedrawn = setting!.IsTimeStampChanged();
        var isRelogin = false;
        if (save && !fromTitle && setting.IsNeedRelogin())
        {
            yield return YesNoDialog.Create(answer => isRelogin = answer, GetStringTable(OptionGraphicSettingUI20), GetStringTable(OptionGraphicSettingUI21));
            if (!isRelogin)
                setting.RevertReloginSetting();
        }
        DestroyWindow();
        if (save)
            yield return CommonUtilBase.WhileConnecting(SaveAndApply());
        yield return Until.Gone(windowMain);
        if (isLogRedrawn)
            GameSystem.inst.chatDatas.onLogTranslation.Raise();
        if (isRelogin)
            NetManager.inst.ReloginStart();
        destAction?.Invoke();
        yield return null;
        Object.Destroy();
    }

    IEnumerator SaveAndApply()
    {
        EffectManager.needChangeEffectQuality |= setting!.IsEffectQualityChanged();
        yield return setting.Save();
        var live = SceneManager.inst;
        // Whatever shows something by a setting looks at it again here.
        live.mainUIConfig.onUpdate.Raise(live.mainUIConfig);
        if (ShortCutManager.m_inst is { } bar)
        {
            bar.NormalShortCutPageMax = live.controlConfig.skillShortcutPage;
            bar.EmoShortCutPageMax = live.controlConfig.emotionShortcutPage;
            bar.slotNum = live.controlConfig.shortcutSlotNum;
        }
        yield return SceneManager.uiSoundManager.LoadSystem2DSound();
        ScreenSettings.Apply(live.graphicConfig, live.etcConfig);
        PadInput.SaveKeyConfig();
        if (!fromTitle)
            ApplyToField(live);
    }

    static void ApplyToField(SceneManager live)
    {
        MenuIconExec.CheckCreateEmotionIcon();
        MenuIconExec.CheckCreateHomeReturnIcon();
        MenuIconExec.CheckCreateQuestAcceptIcon(null);
        SceneManager.fieldPlayerManager.UpdateBlackListDisp();
        SceneManager.mobManager.UpdateSummonDispSetting();
        SceneManager.opcManager.opcList.ForEach(other => other.UpdateGraphicsQualityByOptionSetting());
        PlayerController.inst.UpdateGraphicsQualityByOptionSetting();
        SceneManager.mobManager.spownMonsterList.ForEach(monster => monster.UpdateDetail());
        foreach (var person in SceneManager.npcManager)
            person.UpdateDetail();
        SceneManager.opcManager.UpdateLifeBarPanel(nameUpdate: false, iconUpdate: true);
        PlayerController.inst.LifeBarUpdate(nameUpdate: false, iconUpdate: true);
        PartyManager.inst?.SetPartyBarEnable(live.uiConfig.dispPartyRecruitPanel);
        if (ZovPushService.pushDeviceToken.Length > 0)
            CommonApi.SetReceptionModePushNotifications(null, (short)live.notifyConfig.userPushNotify);
        CommonApi.SetObjRecieveRadius(SceneManager.fieldPlayerManager.GetDrawDist());
        PlayerController.inst.autoGuideController.ReStart();
    }

    // What the player presses to do something.

    // The press that opened the question must not be its answer.
    const double Pause = 0.2;

    IEnumerator PadEditTask(PadInput.ActionType action, int index)
    {
        isBusy = true;
        yield return PadInput.GetAssign(action, index) is not null ? PadEditTask_Detail(action, index) : PadEditTask_Edit(action);
        isBusy = false;
    }

    IEnumerator PadEditTask_Detail(PadInput.ActionType action, int index)
    {
        ConfigDialog? dialog = null;
        dialog = ConfigDialog.Create(null, setting!.GetPadDetailPage(() => dialog?.Close(), action, index), GetStringTable(TableData.CloseUI1));
        yield return dialog;
        setting.padEditPage.ValueUpdate();
        yield return null;
    }

    IEnumerator PadEditTask_Edit(PadInput.ActionType action)
    {
        var dialog = OkDialog.Create(null, GetStringTable(PadConfigUI21), GetStringTable(PadConfigUI22, PadInput.GetActionName(action)) + "\n",
            GetStringTable(TableData.CancelUI1));
        yield return new RealSeconds(Pause);
        var detector = new InputDetector();
        InputSource? pressed = null;
        while (dialog.Exists() && (pressed = detector.UpdateAndDetectInput()) is null)
            yield return null;
        if (dialog.Exists())
            dialog.Close();
        yield return new RealSeconds(Pause);
        if (pressed is not null)
        {
            PadInput.AddAssign(action, pressed);
            setting!.padEditPage.ValueUpdate();
        }
        yield return null;
    }

    IEnumerator PadDefaultTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(PadConfigUI38), GetStringTable(PadConfigUI39));
        if (isYes)
        {
            PadInput.SetDefaultWithSave();
            setting!.padEditPage.ValueUpdate();
        }
        isBusy = false;
    }

    IEnumerator Initialize(Action? destAction, bool fromTitle)
    {
        isBusy = true;
        this.destAction = destAction;
        this.fromTitle = fromTitle;
        setting = new(fromTitle);
        yield return CommonUtilBase.WhileConnecting(setting.Load());
        setting.onClickClearCache.Add(OnClickClearCache);
        setting.onClickDefault.Add(OnClickDefault);
        setting.onClickPadDefault.Add(OnClickPadReset);
        setting.onClickPadEdit.Add(OnClickPadEdit);
        setting.onClickVoice.Add(changed => VoiceChangeWindowController.Create(windowMain!.frameWindowNavigation).onCloseWindowEvent.Add(changed));
        helpBookElement = GlobalResources.instance.helpBookData.Find(UiWindowNameEnum.OptionSelectWindow);
        CreateWindow();
        isBusy = false;
    }

    IEnumerator HelpbookTask()
    {
        if (helpBookElement is null)
            yield break;
        isBusy = true;
        yield return HelpContentExec.Create(null, helpBookElement);
        isBusy = false;
    }

    IEnumerator DefaultTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionMenuUI9), GetStringTable(OptionMenuUI10));
        if (isYes)
            yield return CommonUtilBase.WhileConnecting(setting!.Default());
        isBusy = false;
    }

    IEnumerator CacheClearTask()
    {
        isBusy = true;
        var isYes = false;
        yield return YesNoDialog.Create(answer => isYes = answer, GetStringTable(OptionGraphicSettingUI25));
        if (isYes)
            yield return CommonUtil.AppQuitAfterCacheDelete();
        else
            isBusy = false;
    }
}

using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context;
using static StringTable.TableData;
using static StringTable;

namespace Config;

/// <summary>Runs the settings from opening to closing, on the title screen and in the game.</summary>
public sealed partial class ConfigEditManager : Component
{
    public ConfigWindowController? windowMain { get; private set; }
    public ConfigSetting? setting { get; private set; }

    /// <summary>Help page about the settings, if there is one.</summary>
    public HelpBookElement? helpBookElement { get; private set; }
    public Action? destAction { get; private set; }
    public bool fromTitle { get; private set; }

    /// <summary>Whether a question, loading or saving is in progress. Other actions are ignored until it ends.</summary>
    public bool isBusy => _tasks.isBlocking;

    readonly TaskBlockGroup _tasks = new();

    // Whether the edited settings have already been saved or discarded.
    bool isSettled;

    /// <param name="destAction">Called when the settings are closed.</param>
    /// <param name="fromTitle">Whether the settings are opened on the title screen, before a character is chosen.</param>
    public static ConfigEditManager Create(Action? destAction, bool fromTitle)
    {
        var manager = new SceneObject(nameof(ConfigEditManager)).Add<ConfigEditManager>();
        manager.Begin(() => manager.Initialize(destAction, fromTitle));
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
        windowMain = ConfigWindowController.Create(new(GetStringTable(TableData.OptionMenuUI1), setting!.data), null);
        windowMain.onClickClose.Add(OnClickClose);
    }

    public void DestroyWindow()
    {
        if (!windowMain.Exists())
            return;
        windowMain.onClickClose.Remove(OnClickClose);
        windowMain.ShutDown_Public();
        // Closing a window that was opened only just now does not destroy it, because it is not on the navigation stack yet.
        if (windowMain.Exists())
            windowMain.Object.Destroy();
    }

    // The settings also end when the whole interface is closed.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);

    // Saves changes even if the interface is closed around the settings. Only changes that need a new login are discarded, because the
    // player has not agreed to one.
    protected override void OnDestroy()
    {
        if (!isSettled && setting is { data.Length: > 0 })
        {
            InputField.Edited?.Deactivate();
            setting.RevertReloginSetting();
            SaveAndApply();
        }
        setting?.Dispose();
    }

    void Begin(Func<IEnumerator> task) => StartTask(_tasks.Alone(task));

    /// <summary>Closes the settings, and saves and applies the changes if asked to.</summary>
    IEnumerator CloseTask(bool save)
    {
        var isRelogin = false;
        if (save && !fromTitle && setting!.IsNeedRelogin())
        {
            yield return YesNoDialog.Create(answer => isRelogin = answer, GetStringTable(OptionGraphicSettingUI20), GetStringTable(OptionGraphicSettingUI21));
            if (!isRelogin)
                setting.RevertReloginSetting();
        }
        isSettled = true;
        DestroyWindow();
        if (save)
            SaveAndApply();
        yield return Until.Gone(windowMain);
        if (isRelogin)
            NetManager.inst.ReloginStart();
        destAction?.Invoke();
        yield return null;
        Object.Destroy();
    }

    void SaveAndApply()
    {
        EffectManager.needChangeEffectQuality |= setting!.IsEffectQualityChanged();
        var isLogRedrawn = setting.IsTimeStampChanged();
        setting.Save();
        var live = SceneManager.inst;
        // Stops here if the scene manager is already destroyed, as it may be when the game ends.
        if (!live.Exists())
            return;
        GameSystem.inst.guideLineManager.SettingOptionFlag(live.uiConfig.dispGuideLine);
        // Tells everything on the main screen that depends on settings to update itself.
        live.mainUIConfig.onUpdate.Raise(live.mainUIConfig);
        if (isLogRedrawn)
            GameSystem.inst.chatDatas.onLogTranslation.Raise();
        if (ShortCutManager.m_inst is { } bar)
            CommonApi.UpdateShortcutPageMax(null, bar);
        SceneManager.uiSoundManager.StartTask(SceneManager.uiSoundManager.LoadSystem2DSound());
        ScreenSettings.Apply(live.graphicConfig, live.etcConfig);
        if (!fromTitle && PlayerController.inst.Exists())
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
}

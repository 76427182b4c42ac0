using GELM.Quest;

namespace GELM;

// Connects each part of the main screen with the data that it shows, as long as the main screen exists.
public partial class MainUIAbstract
{
    /// <summary>Creates the quest window, with the followed quest selected.</summary>
    public static Func<SceneObject> createTrackingQuest { get; set; } = null!;

    static GameSystem Game => GameSystem.inst;

    public void RegistEvent()
    {
        Follow(onBackMainUi, CommonApi.LogoutTask);
        FollowPad();
        FollowStatus();
        FollowMenus();
        FollowChat();
        FollowField();
        UpdateSetting(SceneManager.inst.mainUIConfig);
        Follow(SceneManager.inst.mainUIConfig.onUpdate, UpdateSetting);
    }

    public void UnregistEvent()
    {
        StopFollowing();
        mainMenuPanel.menuEnableCheckFunc = null;
        shortcutMenuPanel.menuEnableCheckFunc = null;
        _chatMenuPanel.remarkEnableCheckFunc = null;
    }

    void FollowStatus()
    {
        var status = PlayerController.inst.playerStatus;
        _status.SetStatus(status);
        _systemIcon.SetStatus(status);
        Follow(_status.onIconSelect, MainMenuExec.CreateUIManager);
        Follow(status.onStatusUpdate, ShowStatus);

        statusEffect.SetIcons(Game.statusEffectData.infos);
        Follow(Game.statusEffectData.onAddStatusEffect, statusEffect.OnAddIcon);
        Follow(Game.statusEffectData.onRemoveStatusEffect, statusEffect.OnDeleteIcon);
    }

    void FollowMenus()
    {
        var icons = Game.menuIconDatas;
        menuIconPanel.SetIconList(icons.iconExistDataList);
        Follow(icons.onIconAdd, menuIconPanel.OnAddIcon);
        Follow(icons.onIconNews, menuIconPanel.OnIconNews);
        Follow(icons.onIconDelete, menuIconPanel.OnDeleteIcon);
        Follow(icons.onAllIconDelete, menuIconPanel.OnDeleteAll);
        Follow(icons.onIconImageSwitch, menuIconPanel.OnIconImageSwitch);

        Follow(mainMenuPanel.onMenuSelect, MainMenuExec.CreateUIManager);
        Follow(shortcutMenuPanel.onMenuSelect, MainMenuExec.CreateUIManager);
        mainMenuPanel.menuEnableCheckFunc = MainMenuExec.GetEnable;
        shortcutMenuPanel.menuEnableCheckFunc = MainMenuExec.GetEnable;

        OnBagFullStateChanged(Game.isBagFull);
        Follow(Game.onBagFullStateChanged, OnBagFullStateChanged);
    }

    void FollowField()
    {
        Follow(Game.guideLineManager.onMissionUpdate, progressPanel.SetMission);
        Follow(Game.questData.onChangeTrackingQuest, progressPanel.OnChangeTrackingQuest);
        Follow(Game.questData.onUpdateTrackingQuest, progressPanel.OnUpdateTrackingQuest);
        // Updates the quest panel after progress in any quest, because it also names the NPCs who wait for a report on other quests.
        Follow(Game.questData.onQuestProgress, progressPanel.OnUpdateTrackingQuest);
        Follow(Game.questData.onQuestAbort, progressPanel.OnUpdateTrackingQuest);
        // Counts the items for quests again when a window has closed, because the player may have used some of them there.
        FollowReturn(() =>
        {
            if (Game.questData.questInfoList.Exists(quest => quest is { acceptStatus: AcceptStatus.Accept, element.isTargetCollect: true }))
                Game.questData.RecountItems();
        });
        Follow(progressPanel.onClickPanel, () =>
        {
            if (!MainMenuExec.HasToGetUp())
                Game.nowWindowManager = createTrackingQuest();
        });

        Follow(minimap.onCloseFinished, ShowSmallMap);
        Follow(SceneManager.opcManager.onAdd, minimap.OnAddOPC);
        Follow(SceneManager.npcManager.onAdd, minimap.OnAddNPC);
        Follow(SceneManager.portalManager.onAdd, minimap.OnAddPortal);
        Follow(SceneManager.fieldObjectManager.onAdd, minimap.OnAddFieldObject);
        SceneManager.mobManager.onAddMonsterEvent += minimap.OnAddMob;
        AtEnd(() => SceneManager.mobManager.onAddMonsterEvent -= minimap.OnAddMob);
    }

    // Calls back when the main screen reappears. A window and its page may both report this, but the callback must run only once.
    void FollowReturn(Action onReturn)
    {
        var wasSeen = UIManager.MainUIVisible;
        Follow(UIManager.inst.onMainUIVisiblityChanged, isSeen =>
        {
            var isBack = isSeen && !wasSeen;
            wasSeen = isSeen;
            if (isBack)
                onReturn();
        });
    }

    void ShowStatus(PlayerStatus status, bool isNewSet)
    {
        _status.UpdateStatus(status, isNewSet);
        _systemIcon.UpdateStatus(status, isNewSet);
        Chat_OnUpdatePlayerStatus(status, isNewSet);
    }
}

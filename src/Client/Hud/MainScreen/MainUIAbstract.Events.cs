using GELM.Quest;

namespace GELM;

// Connects each part of the screen with the data that it shows, as long as the screen exists.
public partial class MainUIAbstract
{
    /// <summary>Creates the window that shows the followed quest among all others.</summary>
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
        // Progress in any quest may change the line about people who wait for a report.
        Follow(Game.questData.onQuestProgress, progressPanel.OnUpdateTrackingQuest);
        Follow(Game.questData.onQuestAbort, progressPanel.OnUpdateTrackingQuest);
        // Items that a quest needs may have been used up in a window.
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

    // A window and its page may both report that the main screen is back. The callback must only run once.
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

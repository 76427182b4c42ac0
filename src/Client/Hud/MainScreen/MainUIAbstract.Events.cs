namespace GELM;

// Each part follows its model, from the creation of the screen to its end.
public partial class MainUIAbstract
{
    readonly List<Action> _ends = [];

    /// <summary>Shows the quest that the player follows among all others.</summary>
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
        foreach (var end in _ends)
            end();
        _ends.Clear();
        _mainMenuPanel.menuEnableCheckFunc = _shortcutMenuPanel.menuEnableCheckFunc = null;
        _chatMenuPanel.remarkEnableCheckFunc = null;
    }

    void FollowStatus()
    {
        var status = PlayerController.inst.playerStatus;
        _status.SetStatus(status);
        _systemIcon.SetStatus(status);
        Follow(_status.onIconSelect, MainMenuExec.CreateUIManager);
        status.onStatusUpdate += ShowStatus;
        _ends.Add(() => status.onStatusUpdate -= ShowStatus);

        _statusEffect.SetIcons(Game.statusEffectData.infos);
        Follow(Game.statusEffectData.onAddStatusEffect, _statusEffect.OnAddIcon);
        Follow(Game.statusEffectData.onRemoveStatusEffect, _statusEffect.OnDeleteIcon);
    }

    void FollowMenus()
    {
        var icons = Game.menuIconDatas;
        _menuIconPanel.SetIconList(icons.iconExistDataList);
        Follow(icons.onIconAdd, _menuIconPanel.OnAddIcon);
        Follow(icons.onIconDelete, _menuIconPanel.OnDeleteIcon);
        Follow(icons.onAllIconDelete, _menuIconPanel.OnDeleteAll);
        Follow(icons.onIconImageSwitch, _menuIconPanel.OnIconImageSwitch);

        Follow(_mainMenuPanel.onMenuSelect, MainMenuExec.CreateUIManager);
        Follow(_shortcutMenuPanel.onMenuSelect, MainMenuExec.CreateUIManager);
        _mainMenuPanel.menuEnableCheckFunc = _shortcutMenuPanel.menuEnableCheckFunc = MainMenuExec.GetEnable;

        OnBagFullStateChanged(Game.isBagFull);
        Follow(Game.onBagFullStateChanged, OnBagFullStateChanged);
    }

    void FollowField()
    {
        Follow(Game.guideLineManager.onMissionUpdate, _progressPanel.SetMission);
        Follow(Game.questData.onChangeTrackingQuest, _progressPanel.OnChangeTrackingQuest);
        Follow(Game.questData.onUpdateTrackingQuest, _progressPanel.OnUpdateTrackingQuest);
        Follow(_progressPanel.onClickPanel, () => Game.nowWindowManager = createTrackingQuest());

        Follow(SceneManager.opcManager.onAdd, _minimap.OnAddOPC);
        Follow(SceneManager.npcManager.onAdd, _minimap.OnAddNPC);
        Follow(SceneManager.portalManager.onAdd, _minimap.OnAddPortal);
        Follow(SceneManager.fieldObjectManager.onAdd, _minimap.OnAddFieldObject);
        SceneManager.mobManager.onAddMonsterEvent += _minimap.OnAddMob;
        _ends.Add(() => SceneManager.mobManager.onAddMonsterEvent -= _minimap.OnAddMob);
    }

    void ShowStatus(PlayerStatus status, bool isNewSet)
    {
        _status.UpdateStatus(status, isNewSet);
        _systemIcon.UpdateStatus(status, isNewSet);
        Chat_OnUpdatePlayerStatus(status, isNewSet);
    }

    void Follow(GameEvent source, Action listener)
    {
        source.Add(listener);
        _ends.Add(() => source.Remove(listener));
    }

    void Follow<T>(GameEvent<T> source, Action<T> listener)
    {
        source.Add(listener);
        _ends.Add(() => source.Remove(listener));
    }

    void Follow<T1, T2>(GameEvent<T1, T2> source, Action<T1, T2> listener)
    {
        source.Add(listener);
        _ends.Add(() => source.Remove(listener));
    }
}

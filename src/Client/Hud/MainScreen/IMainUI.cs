namespace GELM;

/// <summary>The main screen in the field, independent of its layout.</summary>
public interface IMainUI
{
    Component? substance { get; }
    SceneObject? gameObject => substance?.Object;

    bool active { get; set; }

    /// <summary>Whether the screen can be seen. An invisible one keeps its layout.</summary>
    bool visible { get; set; }

    /// <summary>Whether the panel of a battle is shown, which replaces some parts of the screen.</summary>
    bool pvpPanelActive { get; set; }
    bool menuActive { get; set; }
    bool mainMenuActive { get; set; }
    bool chatActive { get; set; }
    bool skillActive { get; set; }
    bool stickActive { get; set; }
    bool touchScreenActive { get; set; }
    bool controlPadEnable { get; set; }
    bool exitButtonExist { get; }

    AutoHuntButton autoHuntButton { get; }
    AutoGuideButton autoGuideButton { get; }
    JobChangeGuideButton jobChangeGuideButton { get; }
    SkillTouchButton[] skillTouchButtons { get; }

    /// <summary>Updates all captions, for example after a change of language.</summary>
    void SetTexts();
    void CreateExitButton(Action clickAction);
    void DestroyExitButton();
    void RegistEventIcon(EventIconGridType gridType, SceneObject icon);
    void DestroyEventIcon();

    /// <summary>Shows a panel of a battle or a dungeon.</summary>
    void RegistPvpPanel(SceneObject panel);
    void DestroyPvpPanel();
    void StartButterySafe();
    void EndButterySafe();

    /// <summary>Position of an icon on the screen; null if the icon is not visible.</summary>
    Vector2? GetMenuIconScreenPosition(MenuIconDatas.IconKind type);

    /// <summary>Greys out the menu buttons that cannot be used now.</summary>
    void CheckMenuButtonEnable();

    /// <summary>Starts to follow changes of the game's data; <see cref="UnregistEvent"/> ends this.</summary>
    void RegistEvent();
    void UnregistEvent();

    void UpdateSetting(Config.MainUIConfig setting);
    void UpdateControlScale(Config.MainUIConfig.PadScaleType type);
    void UpdateMap(SceneObject? mapObject);

    /// <summary>Opens or closes the large map of the whole field.</summary>
    void SwitchLargeMap();
    void CloseLargeMap();
    void UpdateMapName(string mapName);
    void UpdateChannel(int? channel);
    void UpdateShowCombatPotential(bool enable);

    /// <summary>
    /// Points a hand at a menu button. The parameter is a menu entry, the number of its place in the menu, or a button beside the menu.
    /// </summary>
    void SetGuideFocus(object parameter);

    /// <summary>Adds a mark to an entry of the main menu and to its category.</summary>
    void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType);
    void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType);
    void DestroyGuideFocus();

    /// <summary>
    /// Shows only some categories, or allows only some buttons of a page. For buttons, the highest bit of the mask stands for the first
    /// one.
    /// </summary>
    void SetMainMenuVisible(byte mask);
    void SetSubMenuVisible(int pageIndex, int mask);
    void SetShopMenuVisible(int mask);
    void LoadCharacterIcon();

    /// <summary>Announces the time at which the servers go down; null removes the announcement.</summary>
    void SetMaintenanceText(DateTime? dateTime);
    void SetMaintenanceText(string text);

    /// <summary>First control that a pad selects.</summary>
    SceneObject? GetFirstFocusObject();

    /// <summary>Shows the parts again that the back key has hidden.</summary>
    void Unfold();
}

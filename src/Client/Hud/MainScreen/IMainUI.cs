namespace GELM;

/// <summary>The main screen (HUD) that is shown while the player is on a map. There is a layout for touch and one for desktops.</summary>
public interface IMainUI
{
    Component? substance { get; }
    SceneObject? gameObject => substance?.Object;

    bool active { get; set; }

    /// <summary>Whether the main screen is visible. While it is invisible, its layout stays unchanged.</summary>
    bool visible { get; set; }

    /// <summary>Whether the panel for a battle is shown. It replaces some parts of the main screen.</summary>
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

    /// <summary>Adds the panel for a battle or a dungeon to the main screen.</summary>
    void RegistPvpPanel(SceneObject panel);
    void DestroyPvpPanel();
    void StartButterySafe();
    void EndButterySafe();

    /// <summary>Position of an icon on the screen; null if the icon is not visible.</summary>
    Vector2? GetMenuIconScreenPosition(MenuIconDatas.IconKind type);

    /// <summary>Greys out the menu buttons that cannot be used now.</summary>
    void CheckMenuButtonEnable();

    /// <summary>Starts to update the main screen when the game's data changes; <see cref="UnregistEvent"/> ends this.</summary>
    void RegistEvent();
    void UnregistEvent();

    void UpdateSetting(Config.MainUIConfig setting);
    void UpdateControlScale(Config.MainUIConfig.PadScaleType type);
    void UpdateMap(SceneObject? mapObject);

    /// <summary>Opens or closes the large map, which shows the whole area and not only the surroundings of the character.</summary>
    void SwitchLargeMap();
    void CloseLargeMap();
    void UpdateMapName(string mapName);
    void UpdateChannel(int? channel);
    void UpdateShowCombatPotential(bool enable);

    /// <summary>
    /// Points a hand at a menu button. The parameter is a menu entry, the entry's number in the menu, or a button beside the menu.
    /// </summary>
    void SetGuideFocus(object parameter);

    /// <summary>Adds a mark to an entry of the main menu and to its category.</summary>
    void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType);
    void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType);
    void DestroyGuideFocus();

    /// <summary>
    /// Restricts the menu to some categories, or to some buttons of a page. For buttons, the highest bit of the mask stands for the first
    /// button.
    /// </summary>
    void SetMainMenuVisible(byte mask);
    void SetSubMenuVisible(int pageIndex, int mask);
    void SetShopMenuVisible(int mask);
    void LoadCharacterIcon();

    /// <summary>Announces the time at which maintenance begins; null removes the announcement.</summary>
    void SetMaintenanceText(DateTime? dateTime);
    void SetMaintenanceText(string text);

    /// <summary>Control that is selected first when the player uses a pad.</summary>
    SceneObject? GetFirstFocusObject();

    /// <summary>Shows the parts of the main screen that were hidden with the back key, and the icon of a new request.</summary>
    void Unfold();
}

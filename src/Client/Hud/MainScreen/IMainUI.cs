namespace GELM;

/// <summary>The main screen of the field, whatever its layout.</summary>
public interface IMainUI
{
    Component? substance { get; }
    SceneObject? gameObject => substance?.Object;

    bool active { get; set; }

    /// <summary>Seen, but in place either way.</summary>
    bool visible { get; set; }

    /// <summary>A panel of a battle takes the place of some parts.</summary>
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

    /// <summary>Writes all captions anew.</summary>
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

    /// <summary>None while the icon cannot be seen.</summary>
    Vector2? GetMenuIconScreenPosition(MenuIconDatas.IconKind type);

    /// <summary>Greys what cannot be opened now.</summary>
    void CheckMenuButtonEnable();

    /// <summary>Follows the models of the game, or no longer.</summary>
    void RegistEvent();
    void UnregistEvent();

    void UpdateSetting(Config.MainUIConfig setting);
    void UpdateControlScale(Config.MainUIConfig.PadScaleType type);
    void UpdateMap(SceneObject? mapObject);

    /// <summary>Opens the map over the whole field, or closes it.</summary>
    void SwitchLargeMap();
    void CloseLargeMap();
    void UpdateMapName(string mapName);
    void UpdateChannel(int? channel);
    void UpdateShowCombatPotential(bool enable);

    /// <summary>Points at the button of a menu entry: one outside of it by its place, one inside by a number.</summary>
    void SetGuideFocus(object parameter);

    /// <summary>Marks an entry of the main menu, and the category in which it is.</summary>
    void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType);
    void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType);
    void DestroyGuideFocus();

    /// <summary>Leaves only some categories, or some buttons of a page: the highest bit is the first.</summary>
    void SetMainMenuVisible(byte mask);
    void SetSubMenuVisible(int pageIndex, int mask);
    void SetShopMenuVisible(int mask);
    void LoadCharacterIcon();

    /// <summary>Announces when the servers go down; without a time the notice goes.</summary>
    void SetMaintenanceText(DateTime? dateTime);
    void SetMaintenanceText(string text);

    /// <summary>Where a pad begins to select.</summary>
    SceneObject? GetFirstFocusObject();

    /// <summary>Brings back what the back key has put away.</summary>
    void Unfold();
}

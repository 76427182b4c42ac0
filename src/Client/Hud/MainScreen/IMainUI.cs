namespace GELM;

/// <summary>The main screen of the field, whatever its layout.</summary>
public partial interface IMainUI
{
    /// <summary>Its component.</summary>
    Component? substance { get; }
    SceneObject? gameObject => substance?.Object;

    bool active { get; set; }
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

    /// <summary>Writes all captions anew.</summary>
    void SetTexts();
    void CreateExitButton(Action clickAction);
    void DestroyExitButton();
    void DestroyEventIcon();
    void DestroyPvpPanel();
    void CheckMenuButtonEnable();

    /// <summary>Follows the models of the game, or no longer.</summary>
    void RegistEvent();
    void UnregistEvent();

    void UpdateSetting(Config.MainUIConfig setting);
    void UpdateMap(SceneObject? mapObject);
    void UpdateMapName(string mapName);
    void UpdateChannel(int? channel);
    void UpdateShowCombatPotential(bool enable);
    void DestroyGuideFocus();
    void LoadCharacterIcon();

    /// <summary>Where a pad begins to select.</summary>
    SceneObject? GetFirstFocusObject();
}

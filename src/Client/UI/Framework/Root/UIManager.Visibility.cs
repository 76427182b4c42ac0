// Visibility of the main screen. It is hidden while a window needs the screen, during a pause, and on screenshots.
public sealed partial class UIManager
{
    public sealed class MainUIVisiblityChangeEvent : GameEvent<bool>;

    static bool _mainUIVisible = true, _visibleForScreenshot = true, _visibleForPause = true;

    // Number of times that the main screen has been shown or hidden. With this number, a caller can detect that other code has changed the
    // visibility.
    static int _turn;

    public MainUIVisiblityChangeEvent onMainUIVisiblityChanged { get; } = new();

    public static bool MainUIVisible
    {
        get => _mainUIVisible;
        set
        {
            _mainUIVisible = value;
            _turn++;
            ApplyVisibility();
        }
    }

    /// <summary>
    /// Hides the main screen while a question is open. The returned action shows it again, unless other code has changed its visibility in
    /// the meantime.
    /// </summary>
    public static Action HideMainUI()
    {
        MainUIVisible = false;
        var turn = _turn;
        return () =>
        {
            if (_turn == turn)
                MainUIVisible = true;
        };
    }

    public static bool visibleForPause
    {
        get => _visibleForPause;
        set
        {
            _visibleForPause = value;
            if (inst.Exists())
                inst.pauseFilter.Object.Active = !value;
            ApplyVisibility();
        }
    }

    /// <summary>
    /// Whether the interface is visible; false while a screenshot is taken. Names above the characters' heads stay visible if the player's
    /// settings say so.
    /// </summary>
    public static bool visibleForScreenshot
    {
        get => _visibleForScreenshot;
        set
        {
            _visibleForScreenshot = value;
            ShowGuideLine();
            var keepsNames = SceneManager.inst is { etcConfig.enableScreenshotFPCName: true };
            CanvasManager.instance.SetLayerVisible(value, [.. Enum.GetValues<CanvasManager.Layer>().Where(layer =>
                layer is not (CanvasManager.Layer.ConditionEffect or CanvasManager.Layer.Copyright)
                && !(keepsNames && layer == CanvasManager.Layer.LifeBar))]);
        }
    }

    public static bool MainUIFocused =>
        _mainUIVisible && CanvasManager.instance.focusedUIPanel is { } panel && panel.Exists() && panel.Get<IMainUI>() is not null;

    static void ApplyVisibility()
    {
        if (!inst.Exists())
            return;
        // Hides the layer of the main screen for a screenshot, not its single buttons. Buttons that appear or disappear during the
        // screenshot then have the right state afterwards.
        var visible = _mainUIVisible && _visibleForPause;
        if (inst.mainUI is { } screen)
        {
            screen.active = visible;
            if (!visible)
                inst.SetMainUIMenuSelectMode(false);
        }
        ShowGuideLine();
        inst.onMainUIVisiblityChanged.Raise(visible);
    }

    // Shows or hides the guide line on the ground separately, because it is part of the map and not of an interface layer.
    static void ShowGuideLine()
    {
        if (GameSystem.inst is { guideLineManager: { } guideLine })
            guideLine.Visible = _mainUIVisible && _visibleForScreenshot && _visibleForPause;
    }
}

// Visibility of the main screen. It is hidden while the game does not need it, during a pause, and on screenshots.
public sealed partial class UIManager
{
    public sealed class MainUIVisiblityChangeEvent : GameEvent<bool>;

    static bool _mainUIVisible = true, _visibleForScreenshot = true, _visibleForPause = true;

    // Number of times that the main screen was shown or hidden, to recognise changes by others.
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
    /// Hides the main screen while a question is open. The returned action shows it again, unless something else has shown or hidden it
    /// meanwhile.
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
    /// Whether the interface is visible; false while a screenshot is taken. Names above heads stay visible if the player's settings ask for
    /// it.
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
        // For a screenshot only the layer is hidden, so that buttons that appear or disappear meanwhile are correct afterwards.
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

    // The guide line lies in the field and not on a layer, so it must be hidden separately.
    static void ShowGuideLine()
    {
        if (GameSystem.inst is { guideLineManager: { } guideLine })
            guideLine.Visible = _mainUIVisible && _visibleForScreenshot && _visibleForPause;
    }
}

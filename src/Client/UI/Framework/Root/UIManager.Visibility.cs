// The main screen is seen while the game wants it and is not paused. No picture shows it.
public sealed partial class UIManager
{
    public sealed class MainUIVisiblityChangeEvent : GameEvent<bool>;

    static bool _mainUIVisible = true, _visibleForScreenshot = true, _visibleForPause = true;

    // How often it was shown or hidden.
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

    /// <summary>Hides the main screen behind a question. The result shows it again, unless a window has taken its place by then.</summary>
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

    /// <summary>Names over heads may be wanted on the picture.</summary>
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
        // For a picture only its layer is hidden, so that what comes or goes meanwhile is right again afterwards.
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

    // It lies in the field, where no layer hides it.
    static void ShowGuideLine()
    {
        if (GameSystem.inst is { guideLineManager: { } guideLine })
            guideLine.Visible = _mainUIVisible && _visibleForScreenshot && _visibleForPause;
    }
}

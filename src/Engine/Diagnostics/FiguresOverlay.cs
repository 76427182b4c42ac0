namespace Engine;

/// <summary>Shows frame times and memory use in a corner of the screen, updated every second.</summary>
public sealed class FiguresOverlay : Component
{
    const KeyCode Key = KeyCode.F3;

    static FiguresOverlay? _shown;

    Text _text = null!;
    double _next;

    /// <summary>Starts to listen for the key that shows and hides the measurements.</summary>
    public static void Listen(bool isShown)
    {
        GameLoop.Add(Phase.Events, SwitchByKey);
        if (isShown)
            Switch();
    }

    protected override void OnCreate()
    {
        Object.Add<CanvasScaler>();
        Object.Add<Canvas>().Order = short.MaxValue;
        var back = new SceneObject("back", Object, isUi: true).Add<Image>();
        back.Color = new(0, 0, 0, 0.7f);
        back.IsHit = false;
        back.Rect.AnchorMin = new(0, 1);
        back.Rect.AnchorMax = Vector2.One;
        back.Rect.Pivot = new(0, 1);
        back.Rect.SizeDelta = new(0, 78);
        _text = new SceneObject("figures", back.Object, isUi: true).Add<Text>();
        _text.Rect.Fill(4);
        _text.FontSize = 16;
        _text.IsHit = false;
    }

    protected override void OnEnable() => FrameFigures.IsOn = true;

    protected override void OnDisable() => FrameFigures.IsOn = false;

    protected override void OnUpdate()
    {
        if (Clock.Now < _next)
            return;
        _next = Clock.Now + 1;
        _text.Value = FrameFigures.Take();
    }

    static void SwitchByKey()
    {
        if (Input.WentDown(Key))
            Switch();
    }

    static void Switch()
    {
        if (_shown.Exists())
        {
            _shown.Object.Destroy();
            return;
        }
        var holder = new SceneObject("figures", isUi: true);
        holder.KeepAcrossScenes();
        _shown = holder.Add<FiguresOverlay>();
    }
}

/// <summary>The frame of a console for the log. Its corners are pulled to resize it; it never leaves its parent.</summary>
public sealed class DebugConsoleWindow : UIPanel
{
    [Bound] SceneObject _cornerUpperLeft = null!, _cornerUpperRight = null!, _cornerBottomLeft = null!, _cornerBottomRight = null!;
    [Bound] Button _copyButton = null!, _clearButton = null!, _closeButton = null!;
    [Bound] Toggle[] _typeToggles = [], _typeStackTraceToggles = [];
    [Bound] Toggle _autoOpenToggle = null!;
    [Bound] ScrollView _scroll = null!;
    [Bound] SceneObject _logPrefab = null!;

    public SceneObject cornerUpperLeft => _cornerUpperLeft;
    public SceneObject cornerUpperRight => _cornerUpperRight;
    public SceneObject cornerBottomLeft => _cornerBottomLeft;
    public SceneObject cornerBottomRight => _cornerBottomRight;
    public Button copyButton => _copyButton;
    public Button clearButton => _clearButton;
    public Button closeButton => _closeButton;

    /// <summary>One for each kind of line.</summary>
    public Toggle[] typeToggles => _typeToggles;
    public Toggle[] typeStackTraceToggles => _typeStackTraceToggles;
    public Toggle autoOpenToggle => _autoOpenToggle;
    public ScrollView scroll => _scroll;
    public SceneObject logPrefab => _logPrefab;

    public override void SelectFirstObject() => _closeButton.Select();

    /// <summary>The lines that are shown.</summary>
    public List<Text> cellInstanceList { get; } = [];

    protected override void OnStart()
    {
        Resize(_cornerUpperLeft, isLeft: true, isUpper: true);
        Resize(_cornerUpperRight, isLeft: false, isUpper: true);
        Resize(_cornerBottomLeft, isLeft: true, isUpper: false);
        Resize(_cornerBottomRight, isLeft: false, isUpper: false);
    }

    void Resize(SceneObject handle, bool isLeft, bool isUpper)
    {
        var window = Object.Children[0].Rect;
        var corner = handle.Add<Corner>();
        // Long logs are not laid out anew with each step.
        corner.onBeginDrag.Add(_ => _scroll.Content!.Object.Active = false);
        corner.onEndDrag.Add(_ => _scroll.Content!.Object.Active = true);
        corner.onDrag.Add(movement =>
        {
            var step = movement * CanvasManager.instance.screenToCanvasScale;
            var (low, high) = (window.OffsetMin, window.OffsetMax);
            if (isLeft)
                low.X = MathF.Max(low.X + step.X, 0);
            else
                high.X = MathF.Min(high.X + step.X, 0);
            if (isUpper)
                high.Y = MathF.Min(high.Y + step.Y, 0);
            else
                low.Y = MathF.Max(low.Y + step.Y, 0);
            (window.OffsetMin, window.OffsetMax) = (low, high);
        });
    }

    /// <summary>Tells how far the pointer has moved, in pixels of the screen.</summary>
    public sealed class Corner : Component, IBeginDrag, IDrag, IEndDrag
    {
        public sealed class DragEvent : GameEvent<Vector2>;

        public DragEvent onBeginDrag { get; } = new();
        public DragEvent onDrag { get; } = new();
        public DragEvent onEndDrag { get; } = new();

        public void OnBeginDrag(PointerEvent e) => onBeginDrag.Raise(e.Delta);
        public void OnDrag(PointerEvent e) => onDrag.Raise(e.Delta);
        public void OnEndDrag(PointerEvent e) => onEndDrag.Raise(e.Delta);
    }
}

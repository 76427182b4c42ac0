/// <summary>Window of the console that shows the log. It is resized by dragging its corners and cannot leave its parent.</summary>
public sealed class DebugConsoleWindow : UIPanel
{
    [Bound] Toggle[] _typeToggles = [], _typeStackTraceToggles = [];

    [field: Bound] public SceneObject cornerUpperLeft { get; } = null!;
    [field: Bound] public SceneObject cornerUpperRight { get; } = null!;
    [field: Bound] public SceneObject cornerBottomLeft { get; } = null!;
    [field: Bound] public SceneObject cornerBottomRight { get; } = null!;
    [field: Bound] public Button copyButton { get; } = null!;
    [field: Bound] public Button clearButton { get; } = null!;
    [field: Bound] public Button closeButton { get; } = null!;

    /// <summary>Toggles that show or hide each type of log message.</summary>
    public Toggle[] typeToggles => _typeToggles;
    public Toggle[] typeStackTraceToggles => _typeStackTraceToggles;
    [field: Bound] public Toggle autoOpenToggle { get; } = null!;
    [field: Bound] public ScrollView scroll { get; } = null!;
    [field: Bound] public SceneObject logPrefab { get; } = null!;

    public override void SelectFirstObject() => closeButton.Select();

    protected override void OnStart()
    {
        Resize(cornerUpperLeft, isLeft: true, isUpper: true);
        Resize(cornerUpperRight, isLeft: false, isUpper: true);
        Resize(cornerBottomLeft, isLeft: true, isUpper: false);
        Resize(cornerBottomRight, isLeft: false, isUpper: false);
    }

    void Resize(SceneObject handle, bool isLeft, bool isUpper)
    {
        var window = Object.Children[0].Rect;
        var corner = handle.Add<Corner>();
        // Hides the log while the window is being resized, because laying out a long log in every frame would be slow.
        corner.onBeginDrag.Add(_ => scroll.Content!.Object.Active = false);
        corner.onEndDrag.Add(_ => scroll.Content!.Object.Active = true);
        corner.onDrag.Add(movement =>
        {
            var step = movement * CanvasManager.instance.screenToCanvasScale;
            var low = window.OffsetMin;
            var high = window.OffsetMax;
            if (isLeft)
                low.X = MathF.Max(low.X + step.X, 0);
            else
                high.X = MathF.Min(high.X + step.X, 0);
            if (isUpper)
                high.Y = MathF.Min(high.Y + step.Y, 0);
            else
                low.Y = MathF.Max(low.Y + step.Y, 0);
            window.OffsetMin = low;
            window.OffsetMax = high;
        });
    }

    /// <summary>A corner of the window that can be dragged. It reports the movement in screen pixels.</summary>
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

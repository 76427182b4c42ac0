/*
 * Lets the quest panel be resized by dragging and keeps its slide animation matched to the new
 * width. OnCreate derives the size limits from the initial layout and the canvas, and both
 * dragging and start-up then go through SetDeltaSize, which clamps, applies and stores the size.
 */
using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Drawer for the quest panel. The player can resize the panel by dragging its lower corner that is not at the edge of the screen.
/// </summary>
public sealed class ProgressDrawerControl : DrawerControl
{
    const float GrowthOfCanvas = 0.3f;

    Vector2 windowSizeMin, windowSizeMax;

    [field: Bound] public ChatLogExtensionButton extensionButton { get; } = null!;
    [field: Bound] public Image buttonImage { get; } = null!;
    [field: Bound] public PositionTween tweenPosition { get; } = null!;

    /// <summary>Direction in which dragging makes the panel larger.</summary>
    public Vector2 scaleVector => new(isAtRightEdge ? -MathF.Sqrt(0.5f) : MathF.Sqrt(0.5f), -MathF.Sqrt(0.5f));

    bool isAtRightEdge => contentRectTra.Pivot.X > 0.5f;

    /// <summary>
    /// The limits must be set before this runs. The height is stored unclamped by no caller, since
    /// clamping comes first; the width is not stored.
    /// </summary>
    public void SetDeltaSize(float size_x, float size_y)
    {
        var size = Vector2.Clamp(new(size_x, size_y), windowSizeMin, windowSizeMax);
        contentRectTra.SizeDelta = size;
        tweenPosition.From = new(isAtRightEdge ? size.X : -size.X, 0, 0);
        ApplicationConfig.progressWindowSize = size.Y;
    }

    public void OnDrag(PointerEvent e)
    {
        // Projects the pointer movement onto the growth diagonal, so both sides grow equally. At
        // scale 1, a drag of (10, -10) on a left-edge panel gives about 14.1, which adds 10 to
        // each side.
        var way = Vector2.Dot(e.Delta, scaleVector) * CanvasManager.instance.screenToCanvasScale;
        var size = contentRectTra.SizeDelta;
        SetDeltaSize(size.X + Math.Abs(scaleVector.X) * way, size.Y - scaleVector.Y * way);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        windowSizeMin = contentRectTra.SizeDelta;
        windowSizeMax = windowSizeMin + Vector2.Abs(scaleVector) * CanvasManager.instance.canvasSize.Y * GrowthOfCanvas;
        extensionButton.onClick.Add(OnClickButton);
        extensionButton.onDrag.Add(OnDrag);
        // The width of 0 is clamped up to the minimum, so only the height is restored.
        SetDeltaSize(0, ApplicationConfig.progressWindowSize);
    }

    protected override void OnOpenFinish()
    {
        base.OnOpenFinish();
        buttonImage.Mirror(true);
    }

    protected override void OnCloseFinish()
    {
        base.OnCloseFinish();
        buttonImage.Mirror(false);
    }
}

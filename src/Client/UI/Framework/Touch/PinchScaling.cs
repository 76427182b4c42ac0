/// <summary>Scales an object when the player pinches an area with two fingers, turns the mouse wheel or presses the zoom keys.</summary>
public class PinchScaling : Component
{
    [Bound]
    public sealed class Parameter
    {
        [Bound] public float minScale = 0.5f, maxScale = 2;

        // Change of the scale for a pinch over the full height of the screen.
        [Bound] public float delta = 0.5f;
    }

    [Bound] public LayoutRect touchArea = null!;
    [Bound] public LayoutRect target = null!;
    [Bound] public Parameter parameter = new();
    Vector2 minPos, maxPos;
    float zoomDelta;

    protected override void OnUpdate()
    {
        if (IsPinch())
            zoomDelta = GetPinchDistanceDiff();
        if (zoomDelta == 0)
            zoomDelta = GetZoomValueKeyMouse();
        if (zoomDelta == 0)
            return;
        var scale = target.LocalScale;
        target.LocalScale = scale with { X = Zoomed(scale.X), Y = Zoomed(scale.Y) };
        zoomDelta = 0;
    }

    public bool IsPinch() => Input.Touches.Count >= 2 && IsInRange(new(Input.Touches[0].Position, 0)) && IsInRange(new(Input.Touches[1].Position, 0));

    public float GetPinchDistanceDiff()
    {
        if (Input.Touches.Count < 2)
            return 0;
        var a = Input.Touches[0];
        var b = Input.Touches[1];
        var before = Vector2.Distance(a.Position - a.Movement, b.Position - b.Movement);
        return (Vector2.Distance(a.Position, b.Position) - before) / Screen.Main.Height;
    }

    // Zoom speed from keys and mouse wheel. A wheel step has the same effect at every frame rate. Outside the area, the wheel is ignored,
    // because it scrolls lists there.
    public float GetZoomValueKeyMouse() => Input.Scroll != Vector2.Zero && !IsInRange(new(Input.MousePosition, 0)) ? 0
        : PadInput.GetValue(PadInput.ActionAxisType.PreviewZoom) * -10
            * (Input.Scroll != Vector2.Zero ? GELM.Preview.PreviewSpace.GestureTime : (float)Clock.Delta);

    public bool IsInRange(Vector3 screen)
    {
        ScreenSpace.TryGetLocal(touchArea, new(screen.X, screen.Y), CanvasManager.instance.uiCamera, out var local);
        minPos = touchArea.Area.Min;
        maxPos = touchArea.Area.Max;
        return local.X >= minPos.X && local.Y >= minPos.Y && local.X <= maxPos.X && local.Y <= maxPos.Y;
    }

    float Zoomed(float scale) => Math.Max(Math.Min(scale + parameter.delta * zoomDelta, parameter.maxScale), parameter.minScale);
}

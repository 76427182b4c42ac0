// Tracks the movements of up to two fingers, or of the mouse.
public partial class TouchScreen
{
    const int None = -1;
    const float PinchRate = 0.01f;

    int fingerIdFirst = None, fingerIdSecond = None;
    Vector2 fingerPosFirst, fingerPosSecond;

    /// <summary>Distance of the current drag, as fractions of the screen's width and height.</summary>
    Vector2 dragValue;

    /// <summary>
    /// Whether the drag has ended in this frame. The distance since the previous frame still counts, because it can be large if frames take
    /// long.
    /// </summary>
    bool hasEnded;

    /// <summary>Distance in metres by which the camera moves closer in this frame.</summary>
    float pinchDelta;
    float prevPinchDist = None;

    bool isTracking => fingerIdFirst != None || fingerIdSecond != None;
    bool isPinching => fingerIdFirst != None && fingerIdSecond != None;

    public void OnBeginDrag(PointerEvent e)
    {
        // Ignores a second mouse button while one is held. Each mouse button can turn the camera, but two of them together are not a pinch.
        if (isTracking && !e.IsFinger)
            return;
        if (hasEnded)
        {
            dragValue = Vector2.Zero;
            hasEnded = false;
        }
        if (fingerIdFirst == None)
        {
            fingerIdFirst = e.PointerId;
            fingerPosFirst = PlaceOf(e);
        }
        else if (fingerIdSecond == None)
        {
            fingerIdSecond = e.PointerId;
            fingerPosSecond = PlaceOf(e);
        }
    }

    public void OnDrag(PointerEvent e)
    {
        if (e.PointerId == fingerIdFirst)
            fingerPosFirst = PlaceOf(e);
        else if (e.PointerId == fingerIdSecond)
            fingerPosSecond = PlaceOf(e);
        else
            return;
        dragValue = isPinching ? Vector2.Zero : dragValue + e.Delta / new Vector2(Screen.Main.Width, Screen.Main.Height);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (e.PointerId == fingerIdFirst)
            fingerIdFirst = None;
        else if (e.PointerId == fingerIdSecond)
            fingerIdSecond = None;
        hasEnded = !isTracking;
    }

    void UpdatePinch()
    {
        var distance = isPinching ? Vector2.Distance(fingerPosFirst, fingerPosSecond) : None;
        pinchDelta = distance >= 0 && prevPinchDist >= 0 ? (distance - prevPinchDist) * PinchRate : 0;
        prevPinchDist = distance;
    }

    void CancelTouch()
    {
        fingerIdFirst = None;
        fingerIdSecond = None;
        dragValue = Vector2.Zero;
        hasEnded = false;
        lastTouchTime = null;
        isDoubleTap = false;
    }

    Vector2 PlaceOf(PointerEvent e)
    {
        ScreenSpace.TryGetLocal(Object.Rect, e.Position, CanvasManager.instance.uiCamera, out var local);
        return local;
    }
}

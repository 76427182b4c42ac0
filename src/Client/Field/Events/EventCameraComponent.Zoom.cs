// An event camera can zoom: its view narrows or widens once.
public partial class EventCameraComponent
{
    [Bound] public ZoomType zoomType;

    /// <summary>Seconds until the zoom begins, and seconds that it takes.</summary>
    [Bound] public float zoomStartTime, zoomTime;

    /// <summary>Degrees by which the view widens or narrows.</summary>
    [Bound] public float zoomOutMax, zoomInMax;

    float zoomDefaultValue;

    void Zoom()
    {
        var passed = (float)(Clock.Now - firstStartTime!.Value) - zoomStartTime;
        if (zoomType == ZoomType.Not || passed < 0)
            return;
        var part = zoomTime > 0 ? Math.Min(passed / zoomTime, 1) : 1;
        camera.FieldOfView = zoomDefaultValue + part * (zoomType == ZoomType.ZoomIn ? -zoomInMax : zoomOutMax);
    }
}

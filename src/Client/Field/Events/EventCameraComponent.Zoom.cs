// An event camera can zoom: its viewing angle narrows or widens once.
public partial class EventCameraComponent
{
    [Bound] public ZoomType zoomType;

    /// <summary>Seconds before the zoom begins, and seconds that it takes.</summary>
    [Bound] public float zoomStartTime, zoomTime;

    /// <summary>Degrees by which the viewing angle widens, and degrees by which it narrows.</summary>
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

// The view narrows or widens once in the life of the camera.
public partial class EventCameraComponent
{
    [Bound] public ZoomType zoomType;

    /// <summary>Seconds after the beginning, and how long it takes.</summary>
    [Bound] public float zoomStartTime, zoomTime;

    /// <summary>By how many degrees.</summary>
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

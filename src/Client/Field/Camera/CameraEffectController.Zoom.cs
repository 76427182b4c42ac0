// Zooms bring the camera nearer or farther away, and back again.
public partial class CameraEffectController
{
    const int StayThere = -1;

    sealed record ZoomParam
    {
        public float elapsedTime, endTime;
        public Curve? curve;
        public bool usePlaybackRate;
        public int linkedCameraZoomID, links;
    }

    ZoomParam zoomParam = new();

    public bool IsZooming => zoomParam.curve is not null;

    public void CallZoom(CameraZoomElement? row, float startDistance, bool usePlaybackRate)
    {
        if (row is not null)
            CallZoom(row.startTime, row.existTime, startDistance, startDistance - row.distance, row.linkedCameraZoomID, usePlaybackRate);
    }

    public void CallZoom(float startTime, float existTime, float startVal, float endVal, int linkedCameraZoomID, bool usePlaybackRate)
    {
        if (!isBoarding && !IsZooming)
            zoomParam = new()
            {
                endTime = startTime + existTime, curve = Curve.Lines((startTime, startVal), (startTime + existTime, endVal)),
                linkedCameraZoomID = linkedCameraZoomID, usePlaybackRate = usePlaybackRate,
            };
    }

    public void FinalizeZoom() => zoomParam = new();

    /// <summary>Advances the running zoom and returns the camera's distance for this frame.</summary>
    float UpdateZoom(float usualDistance)
    {
        var zoom = zoomParam;
        zoom.elapsedTime += Step(zoom.usePlaybackRate);
        var distance = Math.Max(zoom.curve!.At(zoom.elapsedTime), GlobalResources.instance.constData.skillCameraZoomMin);
        if (zoom.elapsedTime >= zoom.endTime)
            EndZoom(zoom, distance, usualDistance);
        return distance;
    }

    void EndZoom(ZoomParam ended, float distance, float usualDistance)
    {
        FinalizeZoom();
        if (ended.linkedCameraZoomID == StayThere)
            return;
        if (ended.linkedCameraZoomID > 0 && ended.links < MostLinks)
            CallZoom(GlobalResources.instance.cameraZoomData.Find(ended.linkedCameraZoomID), distance, ended.usePlaybackRate);
        if (!IsZooming)
            CallZoom(0, GlobalResources.instance.constData.skillCameraZoomReturnTime, distance, usualDistance, StayThere, false);
        zoomParam.links = ended.links + 1;
    }
}

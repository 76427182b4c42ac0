/// <summary>Table of camera zooms towards the player, which skills refer to.</summary>
public sealed class CameraZoomData : DataParseRecordDicAbstract<int, CameraZoomElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, zoom => zoom.cameraId);

    public CameraZoomElement? Find(int cameraId) => FindInternal(cameraId);
}

public sealed class CameraZoomElement : ITableRecord
{
    public int cameraId;

    // Start and duration of the zoom in seconds.
    public float startTime, existTime;

    /// <summary>Metres by which the zoom brings the camera nearer.</summary>
    public float distance;

    /// <summary>ID of the zoom that follows this one. With -1 the camera stays zoomed, with 0 it returns.</summary>
    public int linkedCameraZoomID;

    public void Fields(RecordCodec c)
    {
        c.I32(ref cameraId);
        c.F32(ref startTime);
        c.F32(ref existTime);
        c.F32(ref distance);
        c.I32(ref linkedCameraZoomID, "CameraZoom");
    }
}

/// <summary>Ways of the camera towards the player that skills name.</summary>
public sealed class CameraZoomData : DataParseRecordDicAbstract<int, CameraZoomElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, zoom => zoom.cameraId);

    public CameraZoomElement? Find(int cameraId) => FindInternal(cameraId);
}

public sealed class CameraZoomElement : ITableRecord
{
    public int cameraId;

    // In seconds
    public float startTime, existTime;

    /// <summary>How much nearer it ends.</summary>
    public float distance;

    /// <summary>What follows; -1 to stay there, 0 to go back.</summary>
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

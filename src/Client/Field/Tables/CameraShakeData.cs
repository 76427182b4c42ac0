/// <summary>Shakes of the camera that skills name.</summary>
public sealed class CameraShakeData : DataParseRecordDicAbstract<int, CameraShakeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, shake => shake.cameraId);

    public CameraShakeElement? Find(int cameraId) => FindInternal(cameraId);
}

public sealed class CameraShakeElement : ITableRecord
{
    public int cameraId;

    /// <summary>In seconds; an interval is a quarter of a period.</summary>
    public float startTime, existTime, verticalInterval, horizontalInterval;

    // In degrees
    public float verticalAmp, horizontalAmp;

    /// <summary>What follows; 0 for nothing.</summary>
    public int linkedCameraShakeID;

    public void Fields(RecordCodec c)
    {
        c.I32(ref cameraId);
        c.F32(ref startTime);
        c.F32(ref existTime);
        c.F32(ref verticalAmp);
        c.F32(ref verticalInterval);
        c.F32(ref horizontalAmp);
        c.F32(ref horizontalInterval);
        c.I32(ref linkedCameraShakeID, "CameraShake");
    }
}

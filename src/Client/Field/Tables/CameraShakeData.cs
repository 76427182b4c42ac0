/// <summary>Table of camera shakes, which skills refer to.</summary>
public sealed class CameraShakeData : DataParseRecordDicAbstract<int, CameraShakeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, shake => shake.cameraId);

    public CameraShakeElement? Find(int cameraId) => FindInternal(cameraId);
}

public sealed class CameraShakeElement : ITableRecord
{
    public int cameraId;

    /// <summary>Times of the shake in seconds. An interval is a quarter of an oscillation.</summary>
    public float startTime, existTime, verticalInterval, horizontalInterval;

    // Largest tilt of the camera in degrees.
    public float verticalAmp, horizontalAmp;

    /// <summary>ID of the shake that follows this one; 0 for none.</summary>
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

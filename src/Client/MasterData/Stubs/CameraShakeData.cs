/// <summary>
/// Create returns false for any input, so no shakes are parsed.
/// </summary>
public sealed class CameraShakeData : DataParseRecordDicAbstract<int, CameraShakeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CameraShakeElement;

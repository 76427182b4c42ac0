/// <summary>
/// Parses no zoom records; Create returns false whatever the bytes hold.
/// </summary>
public sealed class CameraZoomData : DataParseRecordDicAbstract<int, CameraZoomElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CameraZoomElement;

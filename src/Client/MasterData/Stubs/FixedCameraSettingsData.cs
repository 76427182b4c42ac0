/// <summary>
/// Create ignores the bytes and returns false, so no settings load.
/// </summary>
public sealed class FixedCameraSettingsData : DataParseRecordDicAbstract<int, FixedCameraSettingsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FixedCameraSettingsElement;

/// <summary>
/// Create ignores its bytes and returns false, so no shortcuts load.
/// </summary>
public sealed class JobDefaultShortcutData : DataParseRecordListAbstract<int, JobDefaultShortcutElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class JobDefaultShortcutElement;

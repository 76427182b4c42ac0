/// <summary>
/// Parses no shortcuts: Create returns false and its elements are empty.
/// </summary>
public sealed class FixedShortcutData : DataParseRecordListAbstract<int, FixedShortcutElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FixedShortcutElement;

/// <summary>
/// Parses no entrances: Create ignores its argument and returns false.
/// </summary>
public sealed class FieldEntranceData : DataParseRecordListAbstract<int, FieldEntranceElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldEntranceElement;

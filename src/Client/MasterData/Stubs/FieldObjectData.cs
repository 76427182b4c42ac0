/// <summary>
/// Create leaves the bytes unread and returns false; elements hold nothing.
/// </summary>
public sealed class FieldObjectData : DataParseAllListAbstract<int, FieldObjectElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldObjectElement;

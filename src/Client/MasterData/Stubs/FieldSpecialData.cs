/// <summary>
/// Create does no parsing and returns false, despite its immediate-list base.
/// </summary>
public sealed class FieldSpecialData : DataParseImmediateListAbstract<int, FieldSpecialElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldSpecialElement;

/// <summary>
/// Create returns false without reading fields, and its elements are empty.
/// </summary>
public sealed class FieldData : DataParseRecordDicAbstract<int, FieldElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldElement;

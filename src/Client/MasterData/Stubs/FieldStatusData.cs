/// <summary>
/// Loads no status records; Create returns false for any bytes.
/// </summary>
public sealed class FieldStatusData : DataParseRecordDicAbstract<int, FieldStatusElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FieldStatusElement;

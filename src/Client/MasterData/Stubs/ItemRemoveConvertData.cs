/// <summary>
/// Has a pair of ints as first type argument; Create parses nothing.
/// </summary>
public sealed class ItemRemoveConvertData : DataParseRecordDicAbstract<(int, int), ItemRemoveConvertElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemRemoveConvertElement;

/// <summary>
/// Parses no conversions, since Create returns false without reading the bytes.
/// </summary>
public sealed class ItemGarbageConvertData : DataParseRecordDicAbstract<int, ItemGarbageConvertElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemGarbageConvertElement;

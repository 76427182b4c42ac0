/// <summary>
/// Has byte as first type argument; Create returns false without reading.
/// </summary>
public sealed class HelpBookData : DataParseAllDicAbstract<byte, HelpBookElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class HelpBookElement;

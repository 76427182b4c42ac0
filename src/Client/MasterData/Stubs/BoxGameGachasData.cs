/// <summary>
/// Reads nothing from the bytes; Create just returns false each time.
/// </summary>
public sealed class BoxGameGachasData : DataParseAllDicAbstract<int, BoxGameGachasElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class BoxGameGachasElement;

/// <summary>
/// Loads no gachas, since Create returns false whatever the bytes hold.
/// </summary>
public sealed class GameGachasData : DataParseAllDicAbstract<int, GameGachasElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GameGachasElement;

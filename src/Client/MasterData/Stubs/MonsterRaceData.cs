/// <summary>
/// Declares a table with byte keys, not int; Create ignores its input and returns false.
/// </summary>
public sealed class MonsterRaceData : DataParseAllDicAbstract<byte, MonsterRaceElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MonsterRaceElement;

/// <summary>
/// Declares an int-keyed record table whose Create reads nothing and returns false, even for valid
/// bytes.
/// </summary>
public sealed class MonsterData : DataParseRecordDicAbstract<int, MonsterElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MonsterElement;

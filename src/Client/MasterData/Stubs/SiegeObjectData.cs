/// <summary>
/// Declares an int-keyed record table whose Create reads nothing and returns false.
/// </summary>
public sealed class SiegeObjectData : DataParseRecordDicAbstract<int, SiegeObjectElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SiegeObjectElement;

/// <summary>
/// Declares an int-keyed record table whose Create ignores its input and returns false.
/// </summary>
public sealed class TechnicalAutoMakeData : DataParseRecordDicAbstract<int, TechnicalAutoMakeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TechnicalAutoMakeElement;

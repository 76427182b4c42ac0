/// <summary>
/// Parses no rows, because Create ignores its argument and returns false.
/// </summary>
public sealed class LeavingSystemData : DataParseAllDicAbstract<int, LeavingSystemElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LeavingSystemElement;

/// <summary>
/// Create ignores its argument, null included, and returns false.
/// </summary>
public sealed class BuffExData : DataParseAllListAbstract<int, BuffExElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class BuffExElement;

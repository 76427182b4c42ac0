/// <summary>
/// Declares a table with short keys, not int; Create ignores its input and returns false.
/// </summary>
public sealed class TipsData : DataParseAllDicAbstract<short, TipsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TipsElement;

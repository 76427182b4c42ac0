/// <summary>
/// Create returns false without reading bonuses; the element type is empty.
/// </summary>
public sealed class LoginBonussData : DataParseAllDicAbstract<int, LoginBonussElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LoginBonussElement;

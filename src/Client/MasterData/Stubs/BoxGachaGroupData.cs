/// <summary>
/// Create returns false without parsing, and its element type is empty.
/// </summary>
public sealed class BoxGachaGroupData : DataParseAllListAbstract<int, BoxGachaGroupElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class BoxGachaGroupElement;

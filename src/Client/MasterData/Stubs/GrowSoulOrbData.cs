/// <summary>
/// Create returns false without parsing; its element type carries no data.
/// </summary>
public sealed class GrowSoulOrbData : DataParseAllDicAbstract<int, GrowSoulOrbElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GrowSoulOrbElement;

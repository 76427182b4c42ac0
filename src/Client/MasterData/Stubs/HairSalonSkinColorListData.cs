/// <summary>
/// Create returns false for any input, so no skin colours are parsed.
/// </summary>
public sealed class HairSalonSkinColorListData : DataAbstract<HairSalonSkinColorListElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class HairSalonSkinColorListElement;

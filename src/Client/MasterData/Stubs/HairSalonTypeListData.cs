/// <summary>
/// Parses no hair types; Create returns false and elements are empty.
/// </summary>
public sealed class HairSalonTypeListData : DataAbstract<HairSalonTypeListElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class HairSalonTypeListElement;

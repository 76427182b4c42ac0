/// <summary>
/// Create ignores its argument and returns false, so no colours load.
/// </summary>
public sealed class HairSalonColorListData : DataAbstract<HairSalonColorListElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class HairSalonColorListElement;

/// <summary>
/// Holds no materials from file, as Create only returns false.
/// </summary>
public sealed class ArousalMaterialData : DataAbstract<ArousalMaterialElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ArousalMaterialElement;

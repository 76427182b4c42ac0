public sealed class FurniturePlacementData : DataAbstract<FurniturePlacementElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FurniturePlacementElement;

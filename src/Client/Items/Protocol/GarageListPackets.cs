/// <summary>Asks for all that lies in one of the smaller places.</summary>
public sealed class GarageListRequest(InventoryType type) : RequestPacket
{
    public InventoryType type = type;

    public override void Body(Codec c) => c.U8(ref type);
}

/// <summary>All that lies somewhere. For the garage it is put together from its pages.</summary>
public sealed partial class GarageListResponsePacket : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];

    public override void Body(Codec c) => InventoryListResponsePacket.ShortList(c, ref capacity, ref dataS);
}

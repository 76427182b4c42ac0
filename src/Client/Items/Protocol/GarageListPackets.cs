/// <summary>Requests the whole contents of one of the smaller storages, such as that for furniture.</summary>
public sealed class GarageListRequest(InventoryType type) : RequestPacket
{
    public InventoryType type = type;

    public override void Body(Codec c) => c.U8(ref type);
}

/// <summary>All items in a storage. For the player's main storage, they are combined from several pages.</summary>
public sealed partial class GarageListResponsePacket : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];

    public override void Body(Codec c) => InventoryListResponsePacket.ShortList(c, ref capacity, ref dataS);
}

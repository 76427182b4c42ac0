/// <summary>Asks for one page of what lies somewhere.</summary>
public abstract class InventoryPageRequestAbstract(PacketType id, InventoryType type, int page, string versionKey) : RequestPacket
{
    public InventoryType type = type;

    /// <summary>From 0.</summary>
    public int page = page;

    /// <summary>The layout of the records that the client can read.</summary>
    public int version = GlobalResources.instance.constData.GetValue(versionKey, 18);

    public sealed override int packetId => (int)id;

    public sealed override void Body(Codec c)
    {
        c.U8(ref type);
        c.I32(ref page);
        c.I16(ref version);
    }
}

public sealed class InventoryListByPageRequest(InventoryType type, int page)
    : InventoryPageRequestAbstract(PacketType.PACKET_TYPE_INVENTRYLIST_BY_PAGE, type, page, "InventoryListVersion")
{
    public InventoryListByPageRequest() : this(InventoryType.BAG, 0)
    {
    }
}

public sealed class GarageListByPageRequest(InventoryType type, int page)
    : InventoryPageRequestAbstract(PacketType.PACKET_TYPE_GARAGE_LIST_BY_PAGE, type, page, "GarageListVersion")
{
    public GarageListByPageRequest() : this(InventoryType.GARAGE, 0)
    {
    }
}

/// <summary>Requests one page of a storage's contents.</summary>
public abstract class InventoryPageRequestAbstract(InventoryType type, int page, int version) : RequestPacket
{
    public InventoryType type = type;

    /// <summary>Page number, counted from 0.</summary>
    public int page = page;

    /// <summary>Newest record format that the client understands.</summary>
    public int version = version;

    public sealed override void Body(Codec c)
    {
        c.U8(ref type);
        c.I32(ref page);
        c.I16(ref version);
    }

    protected static ConstData Constants => GlobalResources.instance.constData;
}

public sealed class InventoryListByPageRequest(InventoryType type, int page)
    : InventoryPageRequestAbstract(type, page, Constants.inventoryListVersion);

public sealed class InventoryListByPageVer2Request(InventoryType type, int page)
    : InventoryPageRequestAbstract(type, page, Constants.inventoryListVersion);

public sealed class GarageListByPageRequest(InventoryType type, int page)
    : InventoryPageRequestAbstract(type, page, Constants.garageListVersion);

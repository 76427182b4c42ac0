// The common case stores the items of the rune case, the element case and the protection case. It must be loaded before any other request
// for these cases.

public sealed class CommonCaseInventoryLoadRequest : EmptyRequestPacket;
public sealed class CommonCaseInventoryLoadResponsePacket : ResultResponsePacket;

public sealed class CommonCaseInventoryUnloadRequest : EmptyRequestPacket;
public sealed class CommonCaseInventoryUnloadResponsePacket : ResultResponsePacket;

/// <summary>Asks the server whether the common case (the storage for items of the rune, element and protection cases) is loaded.</summary>
public sealed class CommonCaseLoadCheckRequest : EmptyRequestPacket;
public sealed class CommonCaseLoadCheckResponsePacket : ResultResponsePacket;

/// <summary>Puts an item from the bag into the common case, the storage for items of the rune, element and protection cases.</summary>
public sealed class CommonCasePutInRequest(long itemUid) : RequestPacket
{
    public long itemUid = itemUid;

    public override void Body(Codec c) => c.I64(ref itemUid);
}

public sealed class CommonCasePutInResponsePacket : ResultResponsePacket;

/// <summary>Moves an item from the common case to the bag or the storage.</summary>
public sealed class CommonCasePutOutRequest(long itemUid, InventoryType dstType) : RequestPacket
{
    public long itemUid = itemUid;
    public InventoryType dstType = dstType;

    public override void Body(Codec c)
    {
        c.I64(ref itemUid);
        c.U8(ref dstType);
    }
}

public sealed class CommonCasePutOutResponsePacket : ResultResponsePacket;

public sealed class CommonCaseByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.COMMON_CASE, page, version: 17);

public sealed class CommonCaseByPageResponsePacket : ItemPageResponsePacket;

/// <summary>All items in the common case, combined from several pages.</summary>
public sealed class CommonCaseListResponsePacket
{
    public ServerApiResult result;
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];
}

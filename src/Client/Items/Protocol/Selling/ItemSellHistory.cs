/// <summary>Asks for a page of what was sold lately.</summary>
public sealed class ItemSellHistoryByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.ITEM_SELL_HISTORY, page, version: 17);

public sealed class ItemSellHistoryByPageResponsePacket : ItemPageResponsePacket;

/// <summary>All that can be bought back, put together from its pages.</summary>
public sealed class ItemSellHistoryListResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];
}

/// <summary>Buys back what was sold.</summary>
public sealed class ItemSellHistoryBuybackRequest(int historyIndex, long itemUid, int itemNo) : RequestPacket
{
    public int historyIndex = historyIndex;
    public long itemUid = itemUid;
    public int itemNo = itemNo;

    public override void Body(Codec c)
    {
        c.I32(ref historyIndex);
        c.I64(ref itemUid);
        c.I32(ref itemNo);
    }
}

public sealed class ItemSellHistoryBuybackResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Whether the bag was full, so that the garage took it.</summary>
    public bool sendGarage;

    /// <summary>How often something was bought back; -1 when the server does not say.</summary>
    public int buyBackCount = -1;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More())
            c.Bool(ref sendGarage);
        if (c.More())
            c.I32(ref buyBackCount);
    }
}

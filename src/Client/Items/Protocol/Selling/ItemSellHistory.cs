/// <summary>Requests a page of the items that the player has sold recently.</summary>
public sealed class ItemSellHistoryByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.ITEM_SELL_HISTORY, page, version: 17);

public sealed class ItemSellHistoryByPageResponsePacket : ItemPageResponsePacket;

/// <summary>All sold items that the player can buy back, combined from several pages.</summary>
public sealed class ItemSellHistoryListResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];
}

/// <summary>Buys back an item that the player has sold.</summary>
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

    /// <summary>Whether the item went to the storage because the bag was full.</summary>
    public bool sendGarage;

    /// <summary>Number of items that were bought back; -1 if the server did not send it.</summary>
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

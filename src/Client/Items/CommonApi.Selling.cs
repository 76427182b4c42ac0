public partial class CommonApi
{
    static readonly SharedFetch<(InventoryListResponsePacket.Bag[] items, int capacity)> SellHistoryFetch =
        AllPages<ItemSellHistoryByPageResponsePacket>(page => new ItemSellHistoryByPageRequest(page), PagedList.Halves, mayLack: true);

    /// <summary>Gets the items that the player has sold and can still buy back.</summary>
    public static TaskHandle ListupItemSellHistoryStart(Action<ItemSellHistoryListResponsePacket> dst) =>
        Fetch(SellHistoryFetch, (items, capacity) => dst(new() { dataS = items, capacity = capacity }));

    public static TaskHandle ItemSellHistoryBuyback(Action<ItemSellHistoryBuybackResponsePacket> dst, int historyIndex, long itemUid, int itemNo) =>
        NetManager.inst.ExchangePacket(dst, new ItemSellHistoryBuybackRequest(historyIndex, itemUid, itemNo));
}

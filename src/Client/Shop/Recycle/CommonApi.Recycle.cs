public partial class CommonApi
{
    public static TaskHandle RecyclePointGetPoint(Action<RecycleGetInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new RecycleGetInfoRequestPacket());

    /// <summary>
    /// Each entry can take at most 255 items from its stack, because its count is a byte.
    /// </summary>
    public static TaskHandle RecyclePointConvertPoint(Action<RecycleExchageItemForPointResponsePacket> dst, Recycle.ExchangeItemInfo[] changeItems) =>
        NetManager.inst.ExchangePacket(dst, new RecycleExchageItemForPointRequestPacket(changeItems));

    /// <summary>
    /// The count is limited before the cast, because a plain cast would wrap: 300 becomes 255 here
    /// instead of 44, and -5 becomes 0.
    /// </summary>
    public static TaskHandle RecyclePointTradeItem(Action<RecycleExchagePointForItemResponsePacket> dst, int shopItemID, int tradeCount) =>
        NetManager.inst.ExchangePacket(dst, new RecycleExchagePointForItemRequestPacket(shopItemID, (byte)Math.Clamp(tradeCount, 0, byte.MaxValue)));
}

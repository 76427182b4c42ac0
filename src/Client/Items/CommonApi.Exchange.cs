public partial class CommonApi
{
    /// <summary>Exchanges items for one unit of an offer in an exchange shop.</summary>
    public static TaskHandle ItemExchangeStart(Action<ItemExchangeExecResponsePacket> dst, int item_exchagne_id) =>
        NetManager.inst.ExchangePacket(dst, new ItemExchangeExecRequestPacket(item_exchagne_id));
}

// Requests about events whose rewards are paid into a wallet outside of the game.
public partial class CommonApi
{
    /// <summary>
    /// The number of the NPC travels in the request's shopNo field. The start and end times of the
    /// events arrive as strings.
    /// </summary>
    public static TaskHandle VirtualCurrencyListGetSrart(Action<GetVirtualCurrencyListResponsePacket> dst, int npcNo) =>
        NetManager.inst.ExchangePacket(dst, new GetVirtualCurrencyListRequestPacket(npcNo));

    public static TaskHandle VirtualCurrencyApplySrart(Action<ApplyVirtualCurrencyResponsePacket> dst, int eventNo, long itemUid, int lot) =>
        NetManager.inst.ExchangePacket(dst, new ApplyVirtualCurrencyRequestPacket(eventNo, itemUid, lot));

    /// <summary>
    /// The result of the registration arrives in the reply passed to dst;
    /// RegisteredAddressVirtualCurrencyRequest asks for the stored address.
    /// </summary>
    public static TaskHandle AddressVirtualCurrencyRequest(Action<AddressVirtualCurrencyResponsePacket> dst, string address) =>
        NetManager.inst.ExchangePacket(dst, new AddressVirtualCurrencyRequestPacket(address));

    /// <summary>
    /// Takes no search value, because the request has an empty body.
    /// </summary>
    public static TaskHandle RegisteredAddressVirtualCurrencyRequest(Action<RegisteredAddressVirtualCurrencyResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new RegisteredAddressVirtualCurrencyRequestPacket());
}

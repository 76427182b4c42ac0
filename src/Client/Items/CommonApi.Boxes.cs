public partial class CommonApi
{
    public static TaskHandle ItemBoxContentListGetStart(Action<ItemBoxContentsListResponse> dst, int itemNo) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new ItemBoxContentsListRequest(itemNo), reply => reply.boxItemNo == itemNo);
}

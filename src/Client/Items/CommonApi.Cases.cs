using static InventoryListResponsePacket;

// Requests for the rune case, the element case and the protection case, whose items give the character bonuses. All these items are stored
// in the common case.
public partial class CommonApi
{
    static readonly SharedFetch<(Bag[] items, int capacity)> ElementCaseFetch =
        AllPages<ElementCaseByPageResponsePacket>(page => new ElementCaseByPageRequest(page), PagedList.Halves);

    static readonly SharedFetch<(Bag[] items, int capacity)> BadStatusResistCaseFetch =
        AllPages<BadStatusResistCaseByPageResponsePacket>(page => new BadStatusResistCaseByPageRequest(page), PagedList.All);

    /// <param name="dst">Receives the result.</param>
    /// <param name="item_uid">Unique ID of the item.</param>
    /// <param name="amount">Number of items to put in.</param>
    /// <param name="slotIndex">Slot of the case; -1 for any free slot.</param>
    public static TaskHandle ElementCaseInStart(Action<ServerApiResult> dst, long item_uid, int amount, int slotIndex) =>
        NetManager.inst.ExchangePacket<ElementCaseInResponse>(reply => dst(reply.result), new ElementCaseInRequest(item_uid, amount, slotIndex));

    public static TaskHandle ElementCaseOutStart(Action<ServerApiResult> dst, long item_uid, int amount, int dst_inventory) =>
        NetManager.inst.ExchangePacket<ElementCaseOutResponse>(reply => dst(reply.result), new ElementCaseOutRequest(item_uid, amount, dst_inventory));

    public static TaskHandle ListupElementCaseStart(Action<Bag[], int> dst) => Fetch(ElementCaseFetch, dst);

    public static TaskHandle ElementCaseGetAddStatusStart(Action<ElementCaseGetAddStatusResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new ElementCaseGetAddStatusRequest());

    public static TaskHandle HiElementCaseGetAddStatusStart(Action<HighElementCaseGetStatusResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new HighElementCaseGetStatusRequest());

    public static TaskHandle BadStatusResistCaseMarkingStart(Action<BadStatusResistCaseMarkingResponse> dst, long item_uid, int slotIndex) =>
        NetManager.inst.ExchangePacket(dst, new BadStatusResistCaseMarkingRequest(item_uid, slotIndex));

    public static TaskHandle BadStatusResistCaseMarkingStart(Action<ServerApiResult> dst, long item_uid, int slotIndex) =>
        BadStatusResistCaseMarkingStart((BadStatusResistCaseMarkingResponse reply) => dst(reply.result), item_uid, slotIndex);

    public static TaskHandle BadStatusResistCaseUnMarkingStart(Action<BadStatusResistCaseUnMarkingResponse> dst, long item_uid) =>
        NetManager.inst.ExchangePacket(dst, new BadStatusResistCaseUnMarkingRequest(item_uid));

    public static TaskHandle BadStatusResistCaseUnMarkingStart(Action<ServerApiResult> dst, long item_uid) =>
        BadStatusResistCaseUnMarkingStart((BadStatusResistCaseUnMarkingResponse reply) => dst(reply.result), item_uid);

    public static TaskHandle ListupBadStatusResistCaseStart(Action<BadStatusResistCaseByPageResponsePacket> dst) =>
        Fetch(BadStatusResistCaseFetch, (items, capacity) => dst(new() { dataS = items, capacity = capacity }));

    public static TaskHandle BadStatusResistCaseGetAddStatusStart(Action<BadStatusResistCaseGetAddStatusResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new BadStatusResistCaseGetAddStatusRequest());

    public static TaskHandle SoulOrbCaseMarkingStart(Action<ServerApiResult> dst, long item_uid, int targetIndex) =>
        NetManager.inst.ExchangePacket<SoulOrbCaseMarkingResponsePacket>(reply => dst(reply.result), new SoulOrbCaseMarkingRequestPacket(item_uid, targetIndex));

    public static TaskHandle SoulOrbCaseUnMarkingStart(Action<ServerApiResult> dst, long item_uid) =>
        NetManager.inst.ExchangePacket<SoulOrbCaseUnMarkingResponsePacket>(reply => dst(reply.result), new SoulOrbCaseUnMarkingRequestPacket(item_uid));

    public static TaskHandle SoulOrbExCaseMarkingStart(Action<ServerApiResult> dst, long item_uid, int targetIndex) =>
        NetManager.inst.ExchangePacket<ExtraSoulOrbCaseMarkingResponsePacket>(reply => dst(reply.result),
            new ExtraSoulOrbCaseMarkingRequestPacket(item_uid, targetIndex));

    public static TaskHandle SoulOrbExCaseUnMarkingStart(Action<ServerApiResult> dst, long item_uid) =>
        NetManager.inst.ExchangePacket<ExtraSoulOrbCaseUnMarkingResponsePacket>(reply => dst(reply.result), new ExtraSoulOrbCaseUnMarkingRequestPacket(item_uid));
}

/*
 * Lists, fills and empties the equipment cases through server requests. Each exchange method
 * builds one request, passes it to NetManager and returns the TaskHandle, while the crystal case
 * list goes through a shared fetch. Methods that change a case pass only the ServerApiResult to
 * dst, so a caller that needs the new contents must request them separately. The crystal case
 * works with amounts and a cost item; the arousal, limit-over and refine cases take a single item
 * ID and use pairs of marking and unmarking packets.
 */
using static InventoryListResponsePacket;

// Requests for the equipment cases. Items in these cases strengthen the character without being equipped.
public partial class CommonApi
{
    /// <summary>
    /// Static, so all calls of ListupCrystalCaseStart go through this one instance. The lambda
    /// builds the request for a given page number, and the result joins the items with the capacity
    /// of the case.
    /// </summary>
    static readonly SharedFetch<(Bag[] items, int capacity)> CrystalCaseFetch =
        AllPages<CrystalCaseByPageResponsePacket>(page => new CrystalCaseByPageRequest(page), PagedList.Halves);

    public static TaskHandle ListupCrystalCaseStart(Action<Bag[], int> dst) => Fetch(CrystalCaseFetch, dst);

    /// <summary>
    /// Hands the whole response to dst, unlike the methods that change a case, so the caller has to
    /// check its result itself.
    /// </summary>
    public static TaskHandle CrystalCaseGetAddStatusStart(Action<CrystalCaseGetAddStatusResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new CrystalCaseGetAddStatusRequest());

    /// <param name="dst">Receives the result.</param>
    /// <param name="item_uid">Unique ID of the item to put into the case.</param>
    /// <param name="amount">Number of items to put in.</param>
    /// <param name="cost_item_uid">Unique ID of the item that is used up as payment; 0 for none.</param>
    /// <param name="slotIndex">Slot of the case; -1 for any free slot.</param>
    public static TaskHandle CrystalCaseCrystallizeStart(Action<ServerApiResult> dst, long item_uid, int amount, long cost_item_uid, int slotIndex) =>
        NetManager.inst.ExchangePacket<CrystalCaseCrystallizeResponse>(reply => dst(reply.result),
            new CrystalCaseCrystallizeRequest(item_uid, amount, cost_item_uid, slotIndex));

    /// <summary>
    /// The only restore here that takes an amount, a destination inventory and a cost item; the
    /// other cases identify what to take out by item_uid alone.
    /// </summary>
    public static TaskHandle CrystalCaseRestoreStart(Action<ServerApiResult> dst, long item_uid, int amount, InventoryType dst_inventory, long cost_item_uid) =>
        NetManager.inst.ExchangePacket<CrystalCaseRestoreResponse>(reply => dst(reply.result),
            new CrystalCaseRestoreRequest(item_uid, amount, dst_inventory, cost_item_uid));

    /// <summary>
    /// Fills a case by marking the item: there is no amount or cost item, and slotIndex goes into
    /// the request unchanged.
    /// </summary>
    public static TaskHandle ArousalCaseCrystallizeStart(Action<ServerApiResult> dst, long item_uid, int slotIndex) =>
        NetManager.inst.ExchangePacket<ArousalCaseMarkingResponsePacket>(reply => dst(reply.result), new ArousalCaseMarkingRequestPacket(item_uid, slotIndex));

    public static TaskHandle ArousalCaseRestoreStart(Action<ServerApiResult> dst, long item_uid) =>
        NetManager.inst.ExchangePacket<ArousalCaseUnMarkingResponsePacket>(reply => dst(reply.result), new ArousalCaseUnMarkingRequestPacket(item_uid));

    public static TaskHandle LimitOverCaseCrystallizeStart(Action<ServerApiResult> dst, long item_uid, int slotIndex) =>
        NetManager.inst.ExchangePacket<LimitOverCaseMarkingResponsePacket>(reply => dst(reply.result), new LimitOverCaseMarkingRequestPacket(item_uid, slotIndex));

    public static TaskHandle LimitOverCaseRestoreStart(Action<ServerApiResult> dst, long item_uid) =>
        NetManager.inst.ExchangePacket<LimitOverCaseUnMarkingResponsePacket>(reply => dst(reply.result), new LimitOverCaseUnMarkingRequestPacket(item_uid));

    public static TaskHandle RefineCaseCrystallizeStart(Action<ServerApiResult> dst, long item_uid, int slotIndex) =>
        NetManager.inst.ExchangePacket<RefineCaseMarkingResponsePacket>(reply => dst(reply.result), new RefineCaseMarkingRequestPacket(item_uid, slotIndex));

    public static TaskHandle RefineCaseRestoreStart(Action<ServerApiResult> dst, long item_uid) =>
        NetManager.inst.ExchangePacket<RefineCaseUnMarkingResponsePacket>(reply => dst(reply.result), new RefineCaseUnMarkingRequestPacket(item_uid));
}

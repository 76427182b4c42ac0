// Requests that improve an item, or undo an improvement.
public partial class CommonApi
{
    public static TaskHandle BuildupItemStart(Action<ServerApiResult, int> dst, long item_uid, long cost_item_uid = 0, long bonus_item_uid = 0) =>
        NetManager.inst.ExchangePacket<ItemBuildupRespons>(reply => dst(reply.result, reply.buildup_value),
            new ItemBuildupRequest(item_uid, cost_item_uid, bonus_item_uid));

    public static TaskHandle BuildupItem2Start(Action<ItemBuildup2Respons> dst, long item_uid, long[] cost_item_uidS, int[] cost_amountS) =>
        NetManager.inst.ExchangePacket(dst, new ItemBuildup2Request(item_uid, [.. cost_item_uidS.Zip(cost_amountS, (uid, amount) => new AmountStackInfo(uid, amount))]));

    public static TaskHandle LimitOverBuildupItemStart(Action<ItemLimitOverBuildUpResponsePacket> dst, long item_uid, AmountStackInfo[] costs) =>
        NetManager.inst.ExchangePacket(dst, new ItemLimitOverBuildUpRequest(item_uid, costs));

    public static TaskHandle RefineUpItemStart(Action<ItemRefineUpResponsePacket> dst, long item_uid, AmountStackInfo[] costs) =>
        NetManager.inst.ExchangePacket(dst, new ItemRefineUpRequestPacket(item_uid, costs));

    /// <param name="dst">Receives the response.</param>
    /// <param name="item_uid">Unique ID of the bead (soul orb).</param>
    /// <param name="targetInv">Inventory that contains the bead.</param>
    /// <param name="slotParentItemUID">Unique ID of the equipment that holds the bead in a slot; 0 for none.</param>
    /// <param name="costs">Materials that are used up to improve the bead.</param>
    public static TaskHandle GrowSoulOrbBuildupItemStart(
        Action<GrowSoulOrbBuildUpResponsePacket> dst, long item_uid, InventoryType targetInv, long slotParentItemUID, AmountStackInfo[] costs) =>
        NetManager.inst.ExchangePacket(dst, new GrowSoulOrbBuildUpRequestPacket(item_uid, targetInv, slotParentItemUID, costs));

    /// <summary>
    /// Awakens an item: resets its upgrade level in exchange for permanent bonuses. The second value of the callback tells whether this
    /// succeeded.
    /// </summary>
    public static TaskHandle BuildArosalStart(
        Action<ServerApiResult, bool> dst, long tgt_item_uid, long cost_item_uid,
        AmountStackInfo[] oab_itemS, AmountStackInfo[] stone_itemS, AmountStackInfo[] spc_itemS) =>
        NetManager.inst.ExchangePacket<BuildArosalResponse>(
            reply => dst(reply.result, reply.sucess), new BuildArosalRequest(tgt_item_uid, cost_item_uid, oab_itemS, stone_itemS, spc_itemS));

    public static TaskHandle ItemTypeEnhances(Action<ServerApiResult> dst, long targetItemUniqueID, int enhanceTypeID) =>
        NetManager.inst.ExchangePacket<ItemTypeEnhancesResponse>(reply => dst(reply.result), new ItemTypeEnhancesRequest(targetItemUniqueID, enhanceTypeID));

    public static TaskHandle MateriaOptionInheritStart(Action<ServerApiResult> dst, long targetItemUid, long materiaItemUid) =>
        NetManager.inst.ExchangePacket<MateriaOptionInheritResponse>(reply => dst(reply.result), new MateriaOptionInheritRequest(targetItemUid, materiaItemUid));

    /// <summary>Requests the status bonuses that an item has gained by awakening.</summary>
    public static TaskHandle GetItemStatusStart(Action<GetItemStatusResponse> dst, long item_uid) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new GetItemStatusRequest(item_uid), reply => reply.item_uid == item_uid);

    /// <summary>
    /// Allows the player's own character to equip an item whose required level it has not reached. If no cost item is given, the server
    /// chooses one.
    /// </summary>
    public static TaskHandle ReleaseEquipingLevelStart(Action<ServerApiResult> dst, long item_uid, int? cost_item_no = null) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "ReleaseItemLv", cost_item_no is { } cost ? [item_uid, cost] : [item_uid]);

    public static TaskHandle ChangeUnevenTypeStart(Action<ServerApiResult> dst, long item_uid, int type) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "ChangeUnevenType", item_uid, type);

    /// <summary>Removes one type of improvement from an item. The type of the request decides which.</summary>
    public static TaskHandle GrowthRemoveStart<T>(Action<ServerApiResult> dst, GrowthRemoveRequest request) where T : ResultResponsePacket =>
        NetManager.inst.ExchangePacket<T>(reply => dst(reply.result), request);
}

/// <summary>Base class of requests that improve an item with given amounts of several materials.</summary>
public abstract class ItemGrowthRequest(long item_uid, AmountStackInfo[] costs) : RequestPacket
{
    public long item_uid = item_uid;
    public AmountStackInfo[]? costs = costs;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        Costs(c);
    }

    protected void Costs(Codec c) => c.List32(ref costs, Cost);

    internal static void Cost(Codec c, ref AmountStackInfo cost)
    {
        c.I64(ref cost.item_uid);
        Amount(c, ref cost);
    }

    /// <summary>
    /// Reads or writes an amount with 16 bits, the maximum that the message allows. Larger amounts must be split before sending.
    /// </summary>
    internal static void Amount(Codec c, ref AmountStackInfo cost)
    {
        cost.item_amount = Math.Min(cost.item_amount, short.MaxValue);
        c.I16(ref cost.item_amount);
    }
}

/// <summary>Request to upgrade an item beyond its normal maximum level.</summary>
public sealed class ItemLimitOverBuildUpRequest(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(item_uid, costs);

public sealed class ItemLimitOverBuildUpResponsePacket : ItemGrowthResponse;

public sealed class ItemRefineUpRequestPacket(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(item_uid, costs);

/// <summary>Result of refining. If the gain is 0, the refining has failed and the materials are lost.</summary>
public sealed class ItemRefineUpResponsePacket : ItemGrowthResponse;

/// <summary>Request to improve a bead (soul orb).</summary>
/// <param name="item_uid">Unique ID of the bead.</param>
/// <param name="targetInv">Inventory that contains the bead.</param>
/// <param name="slotParentItemUID">Unique ID of the equipment that holds the bead in a slot; 0 for none.</param>
/// <param name="costs">Materials that are used up.</param>
public sealed class GrowSoulOrbBuildUpRequestPacket(long item_uid, InventoryType targetInv, long slotParentItemUID, AmountStackInfo[] costs)
    : ItemGrowthRequest(item_uid, costs)
{
    public InventoryType targetInv = targetInv;
    public long slotParentItemUID = slotParentItemUID;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.U8(ref targetInv);
        c.I64(ref slotParentItemUID);
        Costs(c);
    }
}

public sealed class GrowSoulOrbBuildUpResponsePacket : ItemGrowthResponse;

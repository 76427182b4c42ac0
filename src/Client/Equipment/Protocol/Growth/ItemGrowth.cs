/// <summary>Lets an item grow by so many of several others.</summary>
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

    /// <summary>The message has room for no more at once. Split larger piles before sending.</summary>
    internal static void Amount(Codec c, ref AmountStackInfo cost)
    {
        cost.item_amount = Math.Min(cost.item_amount, short.MaxValue);
        c.I16(ref cost.item_amount);
    }
}

/// <summary>Brings an item past its last level.</summary>
public sealed class ItemLimitOverBuildUpRequest(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(item_uid, costs);

public sealed class ItemLimitOverBuildUpResponsePacket : ItemGrowthResponse;

public sealed class ItemRefineUpRequestPacket(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(item_uid, costs);

/// <summary>Without a gain, the refining failed and its materials are gone.</summary>
public sealed class ItemRefineUpResponsePacket : ItemGrowthResponse;

/// <summary>Lets a soul orb grow.</summary>
/// <param name="item_uid">The orb.</param>
/// <param name="targetInv">Where it lies.</param>
/// <param name="slotParentItemUID">The item in whose slot it is set, or 0.</param>
/// <param name="costs">What it is fed.</param>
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

using static PacketType;

/// <summary>Lets an item grow by so many of several others.</summary>
public abstract class ItemGrowthRequest(PacketType id, long item_uid, AmountStackInfo[] costs) : RequestPacket
{
    public long item_uid = item_uid;
    public AmountStackInfo[]? costs = costs;

    public sealed override int packetId => (int)id;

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
public sealed class ItemLimitOverBuildUpRequest(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(PACKET_TYPE_ITEM_LIMIT_OVER_BUILDUP, item_uid, costs)
{
    public ItemLimitOverBuildUpRequest() : this(0, [])
    {
    }
}

public sealed class ItemLimitOverBuildUpResponsePacket : ItemGrowthResponse;

public sealed class ItemRefineUpRequestPacket(long item_uid, AmountStackInfo[] costs) : ItemGrowthRequest(PACKET_TYPE_ITEM_REFINE_UP, item_uid, costs)
{
    public ItemRefineUpRequestPacket() : this(0, [])
    {
    }
}

/// <summary>Without a gain, the refining failed and its materials are gone.</summary>
public sealed class ItemRefineUpResponsePacket : ItemGrowthResponse;

/// <summary>Lets a soul orb grow.</summary>
/// <param name="item_uid">The orb.</param>
/// <param name="targetInv">Where it lies.</param>
/// <param name="slotParentItemUID">The item in whose slot it is set, or 0.</param>
/// <param name="costs">What it is fed.</param>
public sealed class GrowSoulOrbBuildUpRequestPacket(long item_uid, InventoryType targetInv, long slotParentItemUID, AmountStackInfo[] costs)
    : ItemGrowthRequest(PACKET_TYPE_GROW_SOULORB_BUILDUP, item_uid, costs)
{
    public InventoryType targetInv = targetInv;
    public long slotParentItemUID = slotParentItemUID;

    public GrowSoulOrbBuildUpRequestPacket() : this(0, InventoryType.BAG, 0, [])
    {
    }

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.U8(ref targetInv);
        c.I64(ref slotParentItemUID);
        Costs(c);
    }
}

public sealed class GrowSoulOrbBuildUpResponsePacket : ItemGrowthResponse;

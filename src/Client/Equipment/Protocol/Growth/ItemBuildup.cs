/// <summary>Base class of responses that report how much an item has improved.</summary>
public abstract class ItemGrowthResponse : ResponsePacket
{
    public ServerApiResult result;
    public int buildup_value;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref buildup_value);
    }
}

/// <summary>Request to upgrade an item by using up one other item.</summary>
public sealed class ItemBuildupRequest(long item_uid, long cost_item_uid, long bonus_item_uid) : RequestPacket
{
    public long item_uid = item_uid, cost_item_uid = cost_item_uid, bonus_item_uid = bonus_item_uid;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I64(ref cost_item_uid);
        c.I64(ref bonus_item_uid);
    }
}

public sealed class ItemBuildupRespons : ItemGrowthResponse;

/// <summary>Request to upgrade an item by using up given amounts of several other items.</summary>
public sealed class ItemBuildup2Request(long item_uid, AmountStackInfo[] costs) : RequestPacket
{
    public long item_uid = item_uid;
    public AmountStackInfo[]? costs = costs;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.List32(ref costs, (c, ref cost) => c.I64(ref cost.item_uid));
        c.Each(costs, (c, ref cost) => ItemGrowthRequest.Amount(c, ref cost));
    }
}

public sealed class ItemBuildup2Respons : ItemGrowthResponse
{
    public enum SUCCESS_CODE : byte { SUCCESS_CODE_NOMAL, SUCCESS_CODE_GREAT, SUCCESS_CODE_TOTAL_FAILUR }

    public SUCCESS_CODE success_code;

    /// <summary>Materials that were not needed and not used up.</summary>
    public AmountStackInfo[]? not_use_cost_items = [];

    public override void Body(Codec c)
    {
        base.Body(c);
        if (c.More())
            c.U8(ref success_code);
        if (c.More())
            c.List32(ref not_use_cost_items, (c, ref cost) =>
            {
                c.I64(ref cost.item_uid);
                c.I32(ref cost.item_amount);
            });
    }
}

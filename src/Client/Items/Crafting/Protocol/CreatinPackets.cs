/// <summary>Crafts an item once.</summary>
/// <param name="recipe_no">ID of the recipe.</param>
/// <param name="cost_item_uidS">Unique IDs of the stacks that may be used up.</param>
/// <param name="npc_mode">Type of crafting: with a skill, in a workshop, evolving an item, or taking an item apart.</param>
/// <param name="spc_cost_itemS">Optional additional items that are used up, for example to guarantee success.</param>
/// <param name="ignore_lock">Whether locked items may be used up as well.</param>
/// <param name="rewrite_items">Item IDs that are passed on unchanged.</param>
public sealed class CreatinRequest(int recipe_no, long[] cost_item_uidS, CreatinRequest.CreationMode npc_mode,
    MinimumItemInfo[]? spc_cost_itemS, bool ignore_lock, int[]? rewrite_items) : RequestPacket
{
    public enum CreationMode : byte { Player, Npc, Evolution, Recycle, RecycleSecond }

    public int recipe_no = recipe_no;
    public long[]? cost_item_uidS = cost_item_uidS;
    public CreationMode npc_mode = npc_mode;
    public MinimumItemInfo[]? spc_cost_itemS = spc_cost_itemS;
    public bool ignore_lock = ignore_lock;
    public int[]? rewrite_items = rewrite_items;

    public override void Body(Codec c)
    {
        c.I32(ref recipe_no);
        c.List8(ref cost_item_uidS, (c, ref uid) => c.I64(ref uid));
        c.U8(ref npc_mode);
        Extras(c, ref spc_cost_itemS, ref ignore_lock, ref rewrite_items);
    }

    internal static void Extras(Codec c, ref MinimumItemInfo[]? special, ref bool ignoreLock, ref int[]? rewritten)
    {
        c.List8(ref special, (c, ref item) =>
        {
            c.I64(ref item.item_uid);
            item.item_amount = Math.Min(item.item_amount, short.MaxValue);
            c.I16(ref item.item_amount);
        });
        c.Bool(ref ignoreLock);
        c.List32(ref rewritten, (c, ref no) => c.I32(ref no));
    }
}

public sealed class CreationResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int recipe_no, item_no, amount;

    /// <summary>Whether the item went to the storage because the bag was full.</summary>
    public bool created_in_garage;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref recipe_no);
        c.I32(ref item_no);
        c.U16(ref amount);
        c.Bool(ref created_in_garage);
    }
}

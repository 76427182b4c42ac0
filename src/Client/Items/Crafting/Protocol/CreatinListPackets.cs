/*
 * Defines the request for several separate crafts and the response layout that both kinds of list
 * request share. Each Body passes its fields by reference to the Codec, and the order of these
 * calls is the order of the data, so moving a line changes the format.
 */
using static CreatinRequest;

/// <summary>Crafts an item several times. Each craft has its own list of materials.</summary>
public sealed class CreatinListRequest(int recipe_no, CreationMode npc_mode) : RequestPacket
{
    public int recipe_no = recipe_no;
    public CreationMode npc_mode = npc_mode;
    public List<CreatinRequestList>? reqList = [];

    public struct CreatinRequestList
    {
        public long[]? cost_item_uidS;
        public MinimumItemInfo[]? spc_cost_itemS;
        public bool ignore_lock;
        public int[]? rewrite_items;
    }

    public void Add(long[] cost_item_uidS, MinimumItemInfo[]? spc_cost_itemS = null, bool ignore_lock = false, int[]? rewrite_items = null) => reqList!.Add(new()
    {
        cost_item_uidS = cost_item_uidS,
        spc_cost_itemS = spc_cost_itemS,
        ignore_lock = ignore_lock,
        rewrite_items = rewrite_items,
    });

    public override void Body(Codec c)
    {
        // The count stands apart from its elements, with the recipe and mode between them, so it
        // is kept for the Items call. A null list counts as 0.
        var count = c.Count32(reqList?.Count ?? 0);
        c.I32(ref recipe_no);
        c.U8(ref npc_mode);
        c.Items(ref reqList, count, (c, ref craft) =>
        {
            c.List8(ref craft.cost_item_uidS, (c, ref uid) => c.I64(ref uid));
            Extras(c, ref craft.spc_cost_itemS, ref craft.ignore_lock, ref craft.rewrite_items);
        });
    }
}

/// <summary>Result of each craft in a list.</summary>
public abstract class CreationListResponse : ResponsePacket
{
    public int recipe_no;
    public CreationList[]? list = [];

    public struct CreationList
    {
        public ServerApiResult result;
        public int amount;
        public bool created_in_garage;
        public int item_no;
    }

    public sealed override void Body(Codec c)
    {
        c.List32(ref list, (c, ref craft) =>
        {
            c.I32(ref craft.result);
            c.U16(ref craft.amount);
            c.Bool(ref craft.created_in_garage);
        });
        c.I32(ref recipe_no);
        // Item numbers form a second pass over the list and rely on its length from above. Two
        // crafts give result, amount and garage flag twice, then the recipe, then two item
        // numbers.
        c.Each(list, (c, ref craft) => c.I32(ref craft.item_no));
    }
}

public sealed class CreationListResponsePacket : CreationListResponse;

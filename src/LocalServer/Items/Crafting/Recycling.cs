/*
 * Exchanges costumes or coins for tokens, and remakes a costume by using up others. Make requires
 * a suitable NPC nearby and then picks TakeApart, ChangeCoins or Remake from the mode and the kind
 * of items sent. Each of these looks up the items with Find, checks them against the game tables
 * and hands them to Trade. Trade makes the last checks and lets the bag swap the items for the
 * product, so nothing changes before that call.
 */
using static AvatarRecycleUtil;
using static CreatinRequest;
using static CreationListResponse;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Recycles old costumes: exchanges them for tokens, or combines them into other costumes.</summary>
static class Recycling
{
    // Event IDs of the NPCs who exchange costumes for tokens, and of those who combine costumes. Some NPCs do both.
    static readonly int[] ThoseWhoTakeApart = [1, 3, 5], ThoseWhoRemake = [4, 5];

    /// <summary>
    /// Workshop calls this only for the two recycling modes, so a mode other than Recycle means
    /// RecycleSecond when the list of NPCs is chosen.
    /// </summary>
    public static CreationList Make(Player player, CreatinRequest request)
    {
        var uids = request.cost_item_uidS ?? [];
        var coins = request.spc_cost_itemS ?? [];
        var able = request.npc_mode == CreationMode.Recycle ? ThoseWhoTakeApart : ThoseWhoRemake;
        if (!Keepers.Near(player, NPCType.Production).Any(keeper => able.Contains(keeper.eventNo)))
            return new() { result = GAMEAPIRESULT_INVAILD_STATE };
        if (request.npc_mode == CreationMode.RecycleSecond)
            return Remake(player, request.recipe_no, uids);
        // Without costumes, the request is an exchange of coins. If costumes are sent, any coins
        // in the request are ignored.
        return uids.Length == 0 ? ChangeCoins(player, request.recipe_no, coins) : TakeApart(player, request.recipe_no, uids);
    }

    static CreationList TakeApart(Player player, int gain, long[] uids)
    {
        var tables = player.Session.Server.Tables;
        // Repeated, missing or misplaced items drop out here, so a shorter result than the request
        // reveals them. If the same uid is sent twice, one item remains for two uids, and the
        // request is refused.
        var given = uids.Distinct().Select(uid => Find(player, uid)).OfType<Item>().ToArray();
        if (gain != tables.constData.recycleGainItemNo || given.Length != uids.Length
            || given.Length != tables.constData.recycleNeedAvatarCount
            || !Array.TrueForAll(given, item => CheckMaterialToAvatarRecycle(ItemRecords.Of(item, player.Session.Server), null)))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        // The costumes are passed twice: once as the goods to take, one from each stack, and once
        // for the checks on locks and use. However many are needed, they give one token.
        return Trade(player, given.Select(item => (item, 1)), given, gain, 1);
    }

    /// <summary>
    /// Gives one token for each coin, so stacks offering 3 and 4 coins yield 7 tokens.
    /// </summary>
    static CreationList ChangeCoins(Player player, int gain, MinimumItemInfo[] coins)
    {
        var constants = player.Session.Server.Tables.constData;
        var coin = constants.avatarRecycleUseItemNo;
        var given = coins.DistinctBy(pile => pile.item_uid).Select(pile => (item: Find(player, pile.item_uid), count: pile.item_amount)).ToArray();
        // The test for an empty list is needed because TrueForAll accepts an empty array, which
        // would lead to a trade of nothing for 0 tokens. Locks are tested here because Trade
        // checks only the costumes, and this method passes none.
        if (gain != constants.recycleGainItemNo || given.Length == 0 || given.Length != coins.Length
            || !Array.TrueForAll(given, pile => pile.item is { IsLocked: false } item && item.No == coin && pile.count > 0 && pile.count <= item.Count))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        return Trade(player, given.Select(pile => (pile.item!, pile.count)), [], gain, given.Sum(pile => pile.count));
    }

    /// <summary>Turns the first costume into another one, and uses up the other costumes as materials.</summary>
    static CreationList Remake(Player player, int no, long[] uids)
    {
        var server = player.Session.Server;
        // The order of the uids matters: the first is the costume to change, the rest are
        // materials. A recipe with a cost_amount of 3 therefore needs exactly 4 different uids,
        // and this length is compared before given[0] is read.
        var given = uids.Distinct().Select(uid => Find(player, uid)).OfType<Item>().ToArray();
        if (server.Tables.avatarRecycle2Data.Find(no) is not { } recipe || given.Length != uids.Length || given.Length != recipe.cost_amount + 1
            || given[0].No != recipe.base_item || !CheckAvatarRecycle2FromInventory(ItemRecords.Of(given[0], server), null)
            || !given.Skip(1).All(item => CheckMaterialToAvatarRecycle2(ItemRecords.Of(item, server), recipe, null)))
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        return Trade(player, given.Select(item => (item, 1)), given, recipe.create_item, 1);
    }

    /// <summary>
    /// Expects goods that the caller has already matched to the exchange. The list of costumes may
    /// be empty, which skips the checks on locks and use.
    /// </summary>
    static CreationList Trade(Player player, IEnumerable<(Item pile, int count)> given, Item[] costumes, int gain, int count)
    {
        if (Array.Exists(costumes, item => item.IsLocked))
            return new() { result = GAMEAPIRESULT_ITEM_LOCKED };
        if (Array.Exists(costumes, player.Bag.IsInUse))
            return new() { result = GAMEAPIRESULT_MOVE_EQUIP_ITEM };
        if (player.Session.Server.Tables.itemData.Find(gain) is not { } kind)
            return new() { result = GAMEAPIRESULT_INVAILD_PARAMETER };
        // A product that does not fit in the bag may go to the storage, and the returned place
        // tells the client where it went. Null means that the bag refused the trade, and Refusal
        // then holds the reason.
        return player.Bag.Trade(given, [(kind, count)], overflow: InventoryType.GARAGE) is { } place
            ? new() { result = GAMEAPIRESULT_OK, item_no = gain, amount = count, created_in_garage = place == InventoryType.GARAGE }
            : new() { result = player.Bag.Refusal };
    }

    /// <summary>
    /// Treats an item in any place other than the bag or the storage as missing, so callers need
    /// not check the place.
    /// </summary>
    static Item? Find(Player player, long uid) =>
        player.Session.Server.Items.Find(player.Character, uid) is { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE } item ? item : null;
}

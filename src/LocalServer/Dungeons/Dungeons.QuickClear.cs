/*
 * Trades a dungeon's direct-clear cost for its listed rewards without opening a room. The
 * character must already have a recorded time for the dungeon and be able to enter it now. The
 * checks come first and change nothing; points, items and goods then change hands in one database
 * action, whose outcome decides the answer.
 */
using static ChallengeDungeonQuickClearResponsePacket;
using static ServerApiResult;

namespace LocalServer;

// Whoever has been through may send for what lies at the end.
public sealed partial class Dungeons
{
    ServerApiResult ClearQuickly(Player player, int no, out GetItemInfo[]? got)
    {
        got = [];
        var character = player.Character;
        if (Server.Tables.challeDungeonData.Find(no) is not { } dungeon || !character.DungeonTimes.ContainsKey(no) || !IsOpenTo(player, dungeon))
            return GAMEAPIRESULT_INVAILD_STATE;
        var rewards = dungeon.directClearRewardInfos.Where(thing => thing is { itemNo: > 0, count: > 0 }).ToArray();
        if (rewards.Length == 0)
            return GAMEAPIRESULT_INVAILD_STATE;
        var price = PriceOf(Server, dungeon, dungeon.directClearCost);
        // A price without an item gives no piles, so the sum 0 is not below 0 and the check
        // passes.
        var piles = price.Count > 0 ? player.Bag.Free(price.Item) : [];
        if (piles.Sum(pile => pile.Count) < price.Count)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        if (AdventurePoints.Of(character, Server).points < price.Dp)
            return GAMEAPIRESULT_INVAILD_STATE;
        // Set inside the action and read after it: null means the trade was refused, otherwise it
        // tells whether the goods went to the garage.
        InventoryType? place = null;
        var isDone = Server.Database.Try(() =>
        {
            AdventurePoints.Take(character, price.Dp, Server);
            place = player.Bag.Trade([.. Bag.Part(piles, price.Count)], rewards.Select(thing => (Server.Tables.itemData.Find(thing.itemNo)!, thing.count)),
                overflow: InventoryType.GARAGE);
            return place is not null;
        });
        if (!isDone)
            return player.Bag.Refusal;
        got = [.. rewards.Select(thing => new GetItemInfo { item_no = thing.itemNo, item_amount = thing.count, garage_flg = place == InventoryType.GARAGE })];
        return GAMEAPIRESULT_OK;
    }
}

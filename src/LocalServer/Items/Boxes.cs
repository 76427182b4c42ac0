/*
 * Opens boxes and tells clients what is in them, with Contents as the common source for set boxes
 * and random boxes. Single boxes arrive through ItemUse: set boxes go straight to Unpack, while
 * OpenRandom first checks the room and lets Draw pick one item. Requests to open several set boxes
 * are validated once by Check and then handled box by box through Bag.Trade.
 */
using static InventoryUseResponsePacket;
using static ItemElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Boxes that contain items: lists their contents, and opens them.</summary>
public sealed class Boxes : Feature
{
    public Boxes(Server server) : base(server)
    {
        server.Get<ItemUse>().Add(NewItemSubKind.SETS_BOX, (player, box) => Unpack(player, Contents(server, box.Kind.itemNo)));
        server.Get<ItemUse>().Add(NewItemSubKind.RANDOM_BOX, OpenRandom);
        OnPlayer<ItemBoxContentsListRequest>((player, request) =>
        {
            // Unknown items and items that are not boxes give an empty list, which is answered as
            // an invalid parameter.
            var contents = Contents(server, request.boxItemNo)
                .Select(item => new ItemBoxContentsListResponse.ItemInfo { itemNo = item.kind.itemNo, amount = item.count }).ToArray();
            player.Session.Send(new ItemBoxContentsListResponse
            {
                Result = contents.Length > 0 ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVAILD_PARAMETER,
                boxItemNo = request.boxItemNo,
                dataS = contents,
            });
        });
        OnPlayer<OpenSomeSetBoxsPacket>((player, request) =>
        {
            var reply = new OpenSomeSetBoxsResponsePacket();
            var gains = new Dictionary<int, int>();
            // Remembered before the loop, because the stack may be used up by the time the number
            // is needed for Deeds.
            var no = player.Bag.Find(request.item_uid)?.No ?? 0;
            // Check runs only once, before the first box. Each box is a trade of its own, so a
            // refusal keeps the boxes opened before it: if the fourth of 5 is refused, the reply
            // has the reason, a success count of 3 and the gains of three boxes.
            for (reply.result = Check(player, request); reply.result == GAMEAPIRESULT_OK && reply.openSuccessCount < request.amount; reply.openSuccessCount++)
            {
                // Check made sure that the stack holds at least the requested amount, so there is
                // still a box to find in each round.
                var box = player.Bag.Find(request.item_uid)!;
                var contents = Contents(server, no);
                if (player.Bag.Trade([(box, 1)], contents) is null)
                {
                    reply.result = player.Bag.Refusal;
                    break;
                }
                // Added up only after a successful trade; a box with 2 of an item, opened three
                // times, gives one entry with 6.
                foreach (var (kind, count) in contents)
                    gains[kind.itemNo] = gains.GetValueOrDefault(kind.itemNo) + count;
            }
            if (reply.openSuccessCount > 0)
                Deeds.Note(player, AchieveType.ItemUse, no, reply.openSuccessCount);
            reply.gainInfoS = [.. gains.Select(gain => new OpenSomeSetBoxsResponsePacket.SetBoxGainInfo { itemNo = gain.Key, amount = gain.Value })];
            player.Session.Send(reply);
        });
    }

    /// <summary>All items that a box contains, or may contain.</summary>
    public static List<(ItemElement kind, int count)> Contents(Server server, int box)
    {
        var tables = server.Tables;
        // Each entry of a random box counts as one item. Set boxes can have their contents in
        // either of two tables, so both lists are joined.
        var contents = tables.itemData.Find(box)?.itemsubKind switch
        {
            NewItemSubKind.RANDOM_BOX => tables.randomBoxData.Find(box).Select(entry => (entry.itemNo, 1)),
            NewItemSubKind.SETS_BOX => (tables.setBoxData.Find(box)?.products ?? []).Select(product => (product.itemNo, product.itemCount))
                .Concat(tables.multiSetBoxData.Find(box).Select(entry => (entry.itemNo, entry.itemCount))),
            _ => [],
        };
        // Drops entries with a count below 1 or without a known item, so callers can use the kind
        // without checking it.
        return [.. contents.Where(item => item.Item2 > 0).Select(item => (kind: tables.itemData.Find(item.itemNo)!, item.Item2)).Where(item => item.kind is not null)];
    }

    Result Unpack(Player player, List<(ItemElement kind, int count)> contents)
    {
        if (contents.Count == 0)
            return Result.NG;
        if (!contents.TrueForAll(item => Bag.Add(Server, player.Character, InventoryType.BAG, item.kind, item.count)))
            return Result.NG_INVENTRY_OVER;
        // Sent only after everything has been added, with one message per single item: a count of
        // 3 gives three messages.
        foreach (var item in contents.SelectMany(item => Enumerable.Repeat(item.kind, item.count)))
            player.Session.Send(new MobdropResponsePacket { item_no = item.itemNo, gainInventoryType = InventoryType.BAG });
        return Result.OK;
    }

    Result OpenRandom(Player player, UsedItem box)
    {
        var contents = Contents(Server, box.Kind.itemNo);
        // A random box is only opened if there is room for each of its possible contents. Otherwise players could try again until they get
        // the item that fits.
        box.WithoutRoom = [.. contents.Where(item => !player.Bag.HasRoom(item.kind, item.count)).Select(item => item.kind.itemNo)];
        // Without contents, Draw must not be called, since it needs at least one entry; the empty
        // list makes Unpack return NG.
        return box.WithoutRoom.Length > 0 ? Result.NG_RANDOMBOX_MYBE_CANNOT_STACK
            : Unpack(player, contents.Count > 0 ? [(Draw(box.Kind.itemNo), 1)] : []);
    }

    /// <summary>
    /// Picks an entry with a probability in proportion to its rate. With rates 1, 3 and 6 and a
    /// random value of 0.35, luck starts at 3.5, falls to 2.5 and then to -0.5, so the second entry
    /// is drawn.
    /// </summary>
    ItemElement Draw(int box)
    {
        var entries = Server.Tables.randomBoxData.Find(box);
        var luck = Server.Random.NextDouble() * entries.Sum(entry => entry.rate);
        var drawn = entries.Find(entry =>
        {
            luck -= entry.rate;
            return luck < 0;
        });
        // If rounding leaves luck at zero or above, or all rates are zero, no entry is found and
        // the last one is used.
        return Server.Tables.itemData.Find((drawn ?? entries[^1]).itemNo)!;
    }

    ServerApiResult Check(Player player, OpenSomeSetBoxsPacket request)
    {
        if (player.Bag.Find(request.item_uid) is not { } box)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Boxes without contents are refused here, so that none is traded for nothing.
        if (Server.Tables.itemData.Find(box.No) is not { itemsubKind: NewItemSubKind.SETS_BOX } || Contents(Server, box.No).Count == 0)
            return GAMEAPIRESULT_INVALID_SUBTYPE;
        if (request.amount < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (request.amount > box.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        return box.IsLocked ? GAMEAPIRESULT_ITEM_LOCKED : GAMEAPIRESULT_OK;
    }
}

using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps items that players have sold for a while, so that they can buy them back for the same price.</summary>
public sealed class SoldItems : Feature
{
    /// <summary>Number of sold items that are kept: as many as can be sold at once, so that a whole sale can be undone.</summary>
    const int Capacity = 100;

    public SoldItems(Server server) : base(server)
    {
        OnPlayer<ItemSellHistoryByPageRequest>((player, request) =>
        {
            var sales = Of(player).OrderBy(item => item.SoldAt).ToList();
            var page = ItemRecords.Page<ItemSellHistoryByPageResponsePacket>(request, sales, Capacity, server);
            for (var i = 0; i < page.dataS.Length; i++)
                page.dataS[i].sellHistoryData.historyIndex = sales.FindIndex(item => item.Uid == page.dataS[i].itemUniqueNo);
            player.Session.Send(page);
        });
        OnPlayer<ItemSellHistoryBuybackRequest>((player, request) =>
        {
            var reply = new ItemSellHistoryBuybackResponsePacket();
            reply.result = BuyBack(player, request, reply);
            player.Session.Send(reply);
            player.ShowStatus();
        });
    }

    /// <summary>Moves items of a stack to the list of sold items. A whole stack keeps its unique ID and all its improvements.</summary>
    public static void Keep(Player player, Item item, int count, long price)
    {
        var server = player.Session.Server;
        if (count < item.Count)
        {
            player.Bag.Take(item, count);
            item = server.Items.Add(new() { Owner = item.Owner, No = item.No, Count = count, GotAt = item.GotAt });
        }
        item.Place = (int)InventoryType.ITEM_SELL_HISTORY;
        item.SoldFor = price;
        item.SoldAt = server.Now;
        player.Bag.Save(item);
        // Items with a date in the future were sold while the clock was ahead, and are treated as the oldest ones.
        foreach (var old in Of(player).OrderBy(item => item.SoldAt > server.Now ? default : item.SoldAt).SkipLast(Capacity))
        {
            old.Count = 0;
            server.Items.Save(old);
        }
    }

    ServerApiResult BuyBack(Player player, ItemSellHistoryBuybackRequest request, ItemSellHistoryBuybackResponsePacket reply)
    {
        var character = player.Character;
        if (Of(player).Find(item => item.Uid == request.itemUid && item.No == request.itemNo) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (character.Money < item.SoldFor)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var count = item.Count;
        var price = item.SoldFor;
        var isBack = Server.Database.TryTransact(() =>
        {
            item.SoldFor = 0;
            item.SoldAt = default;
            if (player.Bag.Carry(item, count, InventoryType.BAG) is null)
            {
                reply.sendGarage = Server.Tables.itemData.Find(item.No) is { isDeposit: > 0 } && player.Bag.Carry(item, count, InventoryType.GARAGE) is not null;
                if (!reply.sendGarage)
                    return false;
            }
            character.Money -= price;
            Server.Characters.Save(character);
            return true;
        });
        reply.buyBackCount = isBack ? count : 0;
        return isBack ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    static List<Item> Of(Player player) => player.Session.Server.Items.In((int)InventoryType.ITEM_SELL_HISTORY, player.Character);
}

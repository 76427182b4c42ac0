using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps what players sold for a while, so that they can buy it back for what they got.</summary>
public sealed class SoldItems : Feature
{
    const int Capacity = 20;

    public SoldItems(Server server) : base(server)
    {
        OnPlayer<ItemSellHistoryByPageRequest>((player, request) =>
            player.Session.Send(ItemRecords.Page<ItemSellHistoryByPageResponsePacket>(request, Of(player), Capacity, server)));
        OnPlayer<ItemSellHistoryBuybackRequest>((player, request) =>
        {
            var reply = new ItemSellHistoryBuybackResponsePacket();
            reply.result = BuyBack(player, request, reply);
            player.Session.Send(reply);
            player.ShowStatus();
        });
    }

    public static void Keep(Player player, int itemNo, int count, long price)
    {
        var server = player.Session.Server;
        server.Items.Add(new()
        {
            Owner = player.Character.No,
            Place = (int)InventoryType.ITEM_SELL_HISTORY,
            No = itemNo,
            Count = count,
            SoldFor = price,
            SoldAt = server.Now,
        });
        foreach (var old in Of(player).SkipLast(Capacity))
            Forget(old, server);
    }

    ServerApiResult BuyBack(Player player, ItemSellHistoryBuybackRequest request, ItemSellHistoryBuybackResponsePacket reply)
    {
        var character = player.Character;
        if (Of(player).Find(item => item.Uid == request.itemUid && item.No == request.itemNo) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (character.Money < item.SoldFor)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var result = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        Server.Database.Together(() =>
        {
            if (!player.Bag.Add(kind, item.Count))
            {
                reply.sendGarage = kind.isDeposit > 0 && Bag.Add(Server, character, InventoryType.GARAGE, kind, item.Count);
                if (!reply.sendGarage)
                    return;
            }
            character.Money -= item.SoldFor;
            Server.Characters.Save(character);
            reply.buyBackCount = item.Count;
            Forget(item, Server);
            result = GAMEAPIRESULT_OK;
        });
        return result;
    }

    static List<Item> Of(Player player) => player.Session.Server.Items.In((int)InventoryType.ITEM_SELL_HISTORY, player.Character);

    static void Forget(Item item, Server server)
    {
        item.Count = 0;
        server.Items.Save(item);
    }
}

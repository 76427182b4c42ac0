using static ServerApiResult;

namespace LocalServer;

/// <summary>Gives points for items that players recycle, and exchanges points for other items.</summary>
public sealed class Points : Feature
{
    public Points(Server server) : base(server)
    {
        OnPlayer<RecycleGetInfoRequestPacket>((player, _) =>
            player.Session.Send(new RecycleGetInfoResponsePacket { result = GAMEAPIRESULT_OK, recyclePoint = player.Character.Points }));
        OnPlayer<RecycleExchageItemForPointRequestPacket>((player, request) =>
            AnswerAndUpdate<RecycleExchageItemForPointResponsePacket>(player, Take(player, request.changeItems ?? [])));
        OnPlayer<RecycleExchagePointForItemRequestPacket>((player, request) =>
            AnswerAndUpdate<RecycleExchagePointForItemResponsePacket>(player, Give(player, request.shopId, request.count)));
    }

    // Takes either all of the offered items or none. A large stack is sent in several parts.
    ServerApiResult Take(Player player, Recycle.ExchangeItemInfo[] parts)
    {
        if (!Keepers.Near(player, NPCType.Recycle).Any())
            return GAMEAPIRESULT_INVAILD_STATE;
        var owner = player.Character;
        var gain = 0L;
        var given = new List<(Item item, int count)>();
        foreach (var part in parts.GroupBy(part => part.itemUid, part => (int)part.itemCount))
        {
            if (player.Bag.Find(part.Key, InventoryType.GARAGE, InventoryType.AVATAR_GARAGE) is not { } item)
                return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
            if (Server.Tables.itemData.Find(item.No) is not { recyclePoint: > 0 } kind || !Shop.IsForSale(item, kind))
                return GAMEAPIRESULT_ITEMMAS_PERMISSION;
            if (item.IsLocked)
                return GAMEAPIRESULT_ITEM_LOCKED;
            if (player.Bag.IsInUse(item))
                return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
            var count = part.Sum();
            if (part.Contains(0) || count > item.Count)
                return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
            given.Add((item, count));
            gain += (long)kind.recyclePoint * count;
        }
        if (given.Count == 0)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (owner.Points + gain > Server.Tables.constData.recyclePointLimit)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            foreach (var (item, count) in given)
                player.Bag.Take(item, count);
            owner.Points += (int)gain;
            Server.Characters.Save(owner);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Give(Player player, int no, int count)
    {
        if (!Keepers.Near(player, NPCType.Recycle).Any())
            return GAMEAPIRESULT_INVAILD_STATE;
        if (count < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (Server.Tables.recycleShopData.Find(no) is not { } offer || !offer.CheckBuy(Server.EventTime.Now) || Server.Tables.itemData.Find(offer.itemID) is not { } kind)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var owner = player.Character;
        var price = (long)offer.needPoint * count;
        if (owner.Points < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        var isGiven = Server.Database.TryTransact(() =>
        {
            owner.Points -= (int)price;
            Server.Characters.Save(owner);
            return player.Bag.Add(kind, count);
        });
        return isGiven ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }
}

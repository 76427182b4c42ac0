using static ServerApiResult;

namespace LocalServer;

/// <summary>Sells the goods of a map's shops, and buys items from players.</summary>
public sealed class Shop : Feature
{
    const int MostAtOnce = 9999;

    public Shop(Server server) : base(server)
    {
        OnPlayer<BuyRequestPacket>((player, request) => AnswerAndUpdate<BuyResponsePacket>(player, Buy(player, request.item_no, request.amount)));
        OnPlayer<SelRequestPacket>((player, request) => AnswerAndUpdate<SelResponsePacket>(player, Sell(player, request.item_uid, request.amount).result));
        OnPlayer<SellSomeItemsRequestPacket>((player, request) =>
        {
            var sold = new List<SellItemData>();
            var result = GAMEAPIRESULT_INVAILD_PARAMETER;
            // Clients divide longer lists. Thousands of sales in one request would stop the world for seconds.
            var wishes = request.items!.Length <= Math.Max(server.Tables.constData.sellItemNum, 1) ? request.items : [];
            foreach (var wish in wishes)
            {
                (result, var itemNo) = Sell(player, wish.itemUid, wish.amount);
                if (result != GAMEAPIRESULT_OK)
                    break;
                sold.Add(new() { itemUid = wish.itemUid, itemNo = itemNo, amount = wish.amount });
            }
            AnswerAndUpdate(player, new SellSomeItemsResponsePacket { result = result, successSellItems = [.. sold] });
        });
    }

    ServerApiResult Buy(Player player, int itemNo, int amount)
    {
        var character = player.Character;
        if (amount < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (amount > MostAtOnce)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        if (Server.Tables.itemData.Find(itemNo) is not { } kind)
            return GAMEAPIRESULT_NO_SUCH_ITEMMASTER;
        if (!IsSoldNear(player, itemNo))
            return GAMEAPIRESULT_INVAILD_STATE;
        var price = kind.buyPrice * amount;
        if (character.Money < price)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var result = GAMEAPIRESULT_OK;
        Server.Database.Transact(() =>
        {
            if (!player.Bag.Add(kind, amount))
            {
                result = player.Bag.Refusal;
                return;
            }
            character.Money -= price;
            Server.Characters.Save(character);
        });
        if (result == GAMEAPIRESULT_OK)
            Deeds.Note(player, AchieveType.ItemBuy, itemNo, amount);
        return result;
    }

    (ServerApiResult result, int itemNo) Sell(Player player, long uid, int amount)
    {
        var character = player.Character;
        if (player.Bag.Find(uid, InventoryType.GARAGE) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind)
            return (GAMEAPIRESULT_NO_SUCH_ITEMSTACK, 0);
        var price = GuildSkillUtil.PriceWith(player.Bonuses.addSellBonusRate, kind.sellPrice) * amount;
        var result = CheckSale(player, item, kind, amount, price);
        if (result == GAMEAPIRESULT_OK)
            Server.Database.Transact(() =>
            {
                SoldItems.Keep(player, item, amount, price);
                character.Money += price;
                Server.Characters.Save(character);
            });
        return (result, item.No);
    }

    ServerApiResult CheckSale(Player player, Item item, ItemElement kind, int amount, long price)
    {
        if (amount < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (amount > item.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (item.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        if (player.Bag.IsHeld(item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        if (!IsForSale(item, kind))
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        return player.Character.CanHold(price, Server) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_TOO_MANY_MONEY;
    }

    /// <summary>Whether shops buy an item. They do not buy furniture that came with a house.</summary>
    public static bool IsForSale(Item item, ItemElement kind) => kind.isSale != 0 && !(kind.isFurniture && item.BoundTo != 0);

    bool IsSoldNear(Player player, int itemNo) => Keepers.ShopsNear(player, NPCType.Shop, NPCType.WeaponShop, NPCType.ArmorShop)
        .Any(shop => Server.Tables.shopItemData.Find(shop).Contains(itemNo));
}

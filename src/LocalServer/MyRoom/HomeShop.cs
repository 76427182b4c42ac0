/*
 * Lets players trade furniture for money while they are at home. Buy and Sell check the request
 * first and then change items and money together in one transaction, so that neither is saved
 * without the other. Sold furniture goes through SoldItems.Keep, the same list that other buybacks
 * use.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Sells furniture to players in their house, and buys it back. Bought furniture is put into the furniture storage, and can be sold from
/// there.
/// </summary>
public sealed class HomeShop : Feature
{
    /// <summary>
    /// Limits the size of a single purchase, not what a player may own.
    /// </summary>
    const int MostAtOnce = 99;

    public HomeShop(Server server) : base(server)
    {
        OnPlayer<MyRoomPurchaseFurniureRequestPacket>((player, request) => AnswerAndUpdate<MyRoomPurchaseFurniureResponsePacket>(player,
            Buy(player, request.product_id, request.item_count)));
        OnPlayer<MyRoomSellFurniureRequestPacket>((player, request) => AnswerAndUpdate<MyRoomSellFurniureResponsePacket>(player,
            Sell(player, request.item_unique_no)));
    }

    ServerApiResult Buy(Player player, int productNo, int count)
    {
        var character = player.Character;
        var homes = Server.Get<MyRooms>();
        if (!homes.IsAtHome(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (count is < 1 or > MostAtOnce)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // The product, the item it stands for and its category must all be in the tables.
        if (Server.Tables.myRoomShopItemData.Find(productNo) is not { item_element: { } kind } product
            || Server.Tables.myRoomShopItemCategoryData.Find(product.category) is not { } category)
            return GAMEAPIRESULT_NO_SUCH_ITEMMASTER;
        // A category opens by housing level and date, so both are passed on.
        if (!category.IsOpen(homes.LevelOf(character.MyRoom!), Server.EventTime.Now))
            return GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL;
        // Multiplies as long, since 99 pieces at 30,000,000 each already exceed the range of int.
        var price = (long)product.purchase_price * count;
        if (character.Money < price)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var isDone = Server.Database.TryTransact(() =>
        {
            // If the furniture does not fit into the storage, this ends before any money is taken,
            // and the player is told about the overflow.
            if (!Bag.Add(Server, character, InventoryType.MYROOM_FURNITURE, kind, count))
                return false;
            character.Money -= price;
            Server.Characters.Save(character);
            return true;
        });
        return isDone ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
    }

    ServerApiResult Sell(Player player, long uid)
    {
        var character = player.Character;
        if (!Server.Get<MyRooms>().IsAtHome(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        // Only furniture in the storage can be sold. A piece that stands in the room has another
        // place and is refused.
        if (Server.Items.Find(character, uid) is not { Place: (int)InventoryType.MYROOM_FURNITURE } item || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_MYROOM_NOT_FOUND_IN_THE_GARAGE;
        if (item.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        if (!Shop.IsForSale(item, kind))
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        // The bonus applies to the price of one piece, which is then multiplied by the size of the
        // stack.
        var price = GuildSkillUtil.PriceWith(player.Bonuses.addSellBonusRate, kind.sellPrice) * item.Count;
        // Checked before the sale, because money above the character's limit could not be held.
        if (!character.CanHold(price, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        Server.Database.Transact(() =>
        {
            // Passes the full count, so the stack moves as a whole and keeps its unique ID for a
            // buyback.
            SoldItems.Keep(player, item, item.Count, price);
            character.Money += price;
            Server.Characters.Save(character);
        });
        return GAMEAPIRESULT_OK;
    }
}

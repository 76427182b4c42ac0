/*
 * Trades a listed number of one item for one piece of another, once Give has found the offer, a
 * nearby shop of its category and enough free pieces in the bag.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Exchanges items that players have found for other items.</summary>
public sealed class Exchange : Feature
{
    public Exchange(Server server) : base(server) => OnPlayer<ItemExchangeExecRequestPacket>((player, request) =>
        Answer<ItemExchangeExecResponsePacket>(player, Give(player, request.itemExchangeLineupId)));

    ServerApiResult Give(Player player, int no)
    {
        var tables = Server.Tables;
        if (tables.itemExchangeLineupData.Find(no) is not { } offer || tables.itemData.Find(offer.item_id) is not { } kind)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (tables.itemExchangeCategoryData.FindByCategoryNo(offer.category_id) is not { } category
            || !Keepers.ShopsNear(player, NPCType.ItemExchange).Contains(category.shop_no))
            return GAMEAPIRESULT_INVAILD_STATE;
        // The cost may be spread over several piles, so their counts are added up.
        var piles = player.Bag.Free(offer.cost_item_id);
        if (piles.Sum(pile => pile.Count) < offer.cost_item_count)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // Trade returns null when it refuses, and the bag's Refusal then supplies the reason.
        return player.Bag.Trade(Bag.Choose(piles, offer.cost_item_count), [(kind, 1)]) is not null ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }
}

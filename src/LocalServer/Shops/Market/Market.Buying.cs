using static ServerApiResult;
using static TotalRankingElement.RankingType;

namespace LocalServer;

// Searching for items on the market, and buying them.
public sealed partial class Market
{
    const int MostRows = 250;

    ServerApiResult Buy(Player player, long no)
    {
        if (!IsAtMarket(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (_offers.Find(no) is not { } offer || offer.Account == player.Character.Account)
            return GAMEAPIRESULT_AUCTION_NOT_SALE;
        if (offer.State != Offer.Fate.Open)
            return offer.State == Offer.Fate.TakenBack ? GAMEAPIRESULT_AUCTION_SALE_CANCELED : GAMEAPIRESULT_AUCTION_SOLD_OUT;
        if (!IsOpen(offer) || ThingOf(offer) is not { } item)
            return GAMEAPIRESULT_AUCTION_NOT_SALE;
        var result = GAMEAPIRESULT_OK;
        var isBought = Server.Database.TryTransact(() =>
        {
            if (!Server.Get<Purse>().Pay(Server.Accounts.Of(player.Character), (int)offer.Price, CoinExpenseType.FreeOnly))
            {
                result = GAMEAPIRESULT_TOO_LOW_MONEY;
                return false;
            }
            offer.Buyer = player.Character.No;
            Finish(offer, Offer.Fate.Sold);
            item.Owner = player.Character.No;
            // Ends the permission to wear the item below its required level, because it belonged to the seller's character.
            item.LiftedFor = 0;
            // Items that last only some days keep their end date when they are sold.
            if (Server.Tables.itemData.Find(item.No) is { gettingExpirationMinits: 0 })
                item.GotAt = Server.Now;
            if (player.Bag.Carry(item, item.Count, InventoryType.BAG) is not null)
                return true;
            result = player.Bag.Refusal;
            return false;
        });
        if (!isBought)
            return result;
        TellOfSale(offer);
        var rankings = Server.Get<Rankings>();
        rankings.Count(player.Character, UserMarketTradeSuccessCount);
        if (Server.Characters.Find(offer.Seller) is { } seller)
            rankings.Count(seller, UserMarketTradeSuccessCount);
        return GAMEAPIRESULT_OK;
    }

    // The search omits the player's own offers.
    UserMarketProductsSearchResponse Search(Player player, UserMarketProductsSearchRequest wish)
    {
        var character = player.Character;
        var items = Server.Tables.itemData;
        HashSet<int> kinds = [.. wish.searchItemNos ?? []];
        var found = wish.onlyOwn ? Of(character) : _offers.All.Where(offer => IsOpen(offer) && offer.Account != character.Account);
        var rows = UserMarketRules.Sort(found.Where(IsMeant).Select(Show), wish.order, items).Skip(Math.Max(wish.orderStartIndex, 0));
        var limit = Math.Clamp(wish.limit, 0, MostRows);
        AuctionDisplayInfo[] page = [.. rows.Take(limit + 1)];
        return new() { existRepeat = page.Length > limit, infoS = [.. page.Take(limit).Select(Describe)] };

        bool IsMeant(Offer offer) => (kinds.Count == 0 || kinds.Contains(offer.ItemNo))
            && IsWithin(offer.ItemNo, wish.minItemNo, wish.maxItemNo)
            && offer.Price >= wish.minPrice && offer.Price <= wish.maxPrice
            && (wish.fullCategoryMax == 0 || IsWithin(UserMarketRules.CategoryOf(items.Find(offer.ItemNo)), wish.fullCategoryMin, wish.fullCategoryMax));

        static bool IsWithin(int number, int least, int most) => number >= least && (most == 0 || number <= most);
    }

    static AuctionDisplayInfo Show(Offer offer) => new()
    {
        productsNo = offer.No, ownerNo = offer.Seller, itemNo = offer.ItemNo, itemUid = offer.Uid,
        totalItemCount = offer.Count, currentItemCount = offer.State == Offer.Fate.Open ? offer.Count : 0,
        price = offer.Price,
        createdDate = (int)offer.Since.ToUnixTimeSeconds(), expireDate = (int)offer.Until.ToUnixTimeSeconds(),
    };

    // Full item details are only read for the offers that are shown.
    AuctionDisplayInfo Describe(AuctionDisplayInfo row)
    {
        if (ThingOf(_offers.Find(row.productsNo)!) is not { } item)
            return row;
        var record = ItemRecords.Of(item, Server);
        row.buildCount = record.upgrade_count;
        row.getDate = record.getDate;
        row.arousalCount = record.arousalCount;
        row.monsterType = record.monster_type;
        row.additionalStatus = record.additional_status_array;
        return row;
    }

    // Prices of past sales are only shown to the buyer and the seller.
    UserMarketTransactionRespons Sales(Player player, UserMarketTransactionRequest wish)
    {
        var own = player.Character.No;
        var sales = _offers.All.Where(offer => offer.Buyer != 0 && (offer.Buyer == own || offer.Seller == own) && offer.No > wish.startTransactionNo
            && Fits(wish.buyerPlayerNo, offer.Buyer) && Fits(wish.sellerPlayerNo, offer.Seller)
            && Fits(wish.targetItemNo, offer.ItemNo) && Fits(wish.productsNo, offer.No));
        AuctionBidInfo[] page = [.. sales.OrderBy(offer => offer.No).Take(wish.limit + 1).Select(offer => new AuctionBidInfo
        {
            transactionNo = offer.No, productsNo = offer.No, itemNo = offer.ItemNo, itemCount = offer.Count, price = offer.Price,
            sellerPlayerNo = offer.Seller, buyerPlayerNo = offer.Buyer,
        })];
        return new() { existRepeat = page.Length > wish.limit, infoS = [.. page.Take(wish.limit)] };

        static bool Fits(long wanted, long no) => wanted == 0 || wanted == no;
    }
}

using static ServerApiResult;

namespace LocalServer;

// Offering items on the market, and collecting the coins or the unsold items.
public sealed partial class Market
{
    /// <summary>Number of offers that a character has taken back and other players can still read of.</summary>
    const int MostTakenBack = 50;

    /// <summary>
    /// Ends all offers of a deleted character. Its unsold items go to its storage, in case it is restored; its coins go to the account.
    /// </summary>
    public void EndAllOf(Character seller)
    {
        foreach (var offer in Of(seller).ToArray())
        {
            if (offer.State == Offer.Fate.Sold)
            {
                Pay(offer);
                continue;
            }
            if (ThingOf(offer) is { } item)
            {
                item.Place = (int)InventoryType.GARAGE;
                Server.Items.Save(item);
            }
            Finish(offer, Offer.Fate.TakenBack);
        }
    }

    /// <summary>A character's open offers, and its sold offers whose coins it has not collected yet, from oldest to newest.</summary>
    IEnumerable<Offer> Of(Character seller) =>
        _offers.All.Where(offer => offer.Seller == seller.No && offer.State is Offer.Fate.Open or Offer.Fate.Sold).OrderBy(offer => offer.No);

    ServerApiResult PutUp(Player player, UserMarketRegistProductsRequest request)
    {
        if (!IsAtMarket(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (player.Bag.Find(request.itemUid) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_NO_SUCH_ITEMSTACK;
        var result = Check(player, request, item, kind);
        if (result == GAMEAPIRESULT_OK)
            Server.Database.Transact(() =>
            {
                var offered = Server.Items.Split(item, request.amount);
                offered.Place = (int)InventoryType.AUCTION;
                player.Bag.Save(offered);
                ForgetTakenBack(player.Character);
                Add(offered, request.price, player.Character);
            });
        return result;
    }

    // A changed client could offer an item and take it back thousands of times, which would slow down the market for all players.
    void ForgetTakenBack(Character seller)
    {
        foreach (var old in _offers.All.Where(old => old.Seller == seller.No && old.State == Offer.Fate.TakenBack).OrderBy(old => old.No).SkipLast(MostTakenBack))
            _offers.Remove(old);
    }

    ServerApiResult Check(Player player, UserMarketRegistProductsRequest request, Item item, ItemElement kind)
    {
        var tables = Server.Tables;
        if (request.amount < 1)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        if (request.amount > item.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        if (item.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        if (player.Bag.IsInUse(item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        if (!kind.isTradeMaster || item.BoundTo != 0)
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (request.price < UserMarketRules.MinPrice(tables) || request.price > UserMarketRules.MaxPrice(tables)
            || request.price / (float)request.amount > UserMarketRules.MostEach(kind, tables))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // Refuses offers with a password or for selected buyers only, because this market does not support them.
        if (request.isPremiumBuyer || request.password is { Length: > 0 })
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var places = UserMarketRules.Places(Server.Get<Courses>().Of(player.Character), tables);
        return Of(player.Character).Count() >= places ? GAMEAPIRESULT_TOO_MANY_AUCTION_DISPLAY : GAMEAPIRESULT_OK;
    }

    void Add(Item item, long price, Character? seller = null)
    {
        // An offer ends before the offered item expires, so that nobody pays for an expired item.
        var end = Hire.EndOf(item, Server);
        _offers.Add(new()
        {
            Seller = item.Owner, Account = seller?.Account ?? 0, Uid = item.Uid, ItemNo = item.No, Count = item.Count,
            Price = price, Since = Server.Now, Until = end < Server.Now + Length ? end : Server.Now + Length,
        });
    }

    /// <summary>Ends one of the player's own offers. Pays the coins if the item was sold, and otherwise returns the item.</summary>
    (ServerApiResult result, long coins) Settle(Player player, long no)
    {
        if (!IsAtMarket(player))
            return (GAMEAPIRESULT_INVAILD_STATE, 0);
        if (Of(player.Character).FirstOrDefault(offer => offer.No == no) is not { } offer)
            return (GAMEAPIRESULT_AUCTION_NOT_SALE, 0);
        if (offer.State == Offer.Fate.Sold)
        {
            var coins = 0L;
            Server.Database.Transact(() => coins = Pay(offer));
            return (GAMEAPIRESULT_OK, coins);
        }
        if (ThingOf(offer) is not { } item)
        {
            // If the item no longer exists, the offer ends as well, because it would use up one of the seller's slots forever.
            Finish(offer, Offer.Fate.TakenBack);
            return (GAMEAPIRESULT_AUCTION_NOT_SALE, 0);
        }
        var isBack = Server.Database.TryTransact(() =>
        {
            Finish(offer, Offer.Fate.TakenBack);
            return player.Bag.Carry(item, item.Count, InventoryType.BAG) is not null;
        });
        return (isBack ? GAMEAPIRESULT_OK : player.Bag.Refusal, 0);
    }

    void TellOfSale(Offer offer) => Server.Presence.Notify(offer.Seller, "notify_market_sold", offer.ItemNo);

    long Pay(Offer offer)
    {
        var coins = offer.Price * (100 - UserMarketRules.Commission(Server.Tables)) / 100;
        Finish(offer, Offer.Fate.Paid);
        Server.Get<Purse>().Give(Server.Accounts.Find(offer.Account)!, (int)coins);
        return coins;
    }

    void Finish(Offer offer, Offer.Fate fate)
    {
        offer.State = fate;
        _offers.Save(offer);
    }
}

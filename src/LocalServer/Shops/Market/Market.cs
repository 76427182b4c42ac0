using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// The market, where players sell items to each other for coins. The seller can be offline: the coins are kept until the seller collects
/// them.
/// </summary>
public sealed partial class Market : Feature
{
    static readonly TimeSpan Length = TimeSpan.FromDays(3);

    readonly NumberedRecords<Offer> _offers;

    public Market(Server server) : base(server)
    {
        _offers = new(server.Database, "market_offers");
        OnPlayer<UserMarketRegistProductsRequest>((player, request) => Answer<UserMarketRegistProductsResponse>(player, PutUp(player, request)));
        OnPlayer<UserMarketUnRegistProductsRequest>((player, request) =>
        {
            var (result, coins) = Settle(player, request.productsNo);
            player.Session.Send(new UserMarketUnRegistProductsResponse { result = result, gainMoney = coins, productsNo = request.productsNo });
        });
        OnPlayer<UserMarketBuyProductsRequest>((player, request) =>
        {
            var result = Buy(player, request.productsNo);
            var paid = result == GAMEAPIRESULT_OK ? _offers.Find(request.productsNo)!.Price : 0;
            // The price is sent as a negative number, because clients add it to the player's coins.
            AnswerAndUpdate(player, new UserMarketBuyProductsResponse { result = result, payedMoney = -paid, productsNo = request.productsNo });
        });
        OnPlayer<UserMarketProductsSearchRequest>((player, request) => player.Session.Send(Search(player, request)));
        OnPlayer<UserMarketTransactionRequest>((player, request) => player.Session.Send(Sales(player, request)));
        OnPlayer<UserMarketItemDetailRequest>((player, request) =>
        {
            var offer = _offers.Find(request.productsNo);
            var isShown = offer is not null && offer.Uid == request.itemUid && (IsOpen(offer) || offer.Seller == player.Character.No);
            player.Session.Send(ItemRecords.InfoOf(isShown ? ThingOf(offer!) : null, request.itemUid, server));
        });
        server.World.Due += LookAtDay;
        server.Get<CharacterDesk>().Deleting += EndAllOf;
        // Notifies sellers at login of items that were sold while they were offline.
        server.Presence.Came += seller =>
        {
            foreach (var offer in Of(seller).Where(offer => offer.State == Offer.Fate.Sold))
                TellOfSale(offer);
        };
    }

    /// <summary>Changes the end time of each open offer, after the clock was wrong.</summary>
    public void ChangeEnds(Func<DateTimeOffset, TimeSpan, DateTimeOffset> change)
    {
        foreach (var offer in _offers.All.Where(offer => offer.State == Offer.Fate.Open).ToArray())
        {
            offer.Until = change(offer.Until, Length);
            offer.Since = offer.Until - Length;
            _offers.Save(offer);
        }
    }

    bool IsOpen(Offer offer) => offer.State == Offer.Fate.Open && offer.Until > Server.Now;

    /// <summary>The offered item; null if it was sold or taken back.</summary>
    Item? ThingOf(Offer offer) => Server.Items.In((int)InventoryType.AUCTION, offer.Seller).Find(item => item.Uid == offer.Uid);

    static bool IsAtMarket(Player player) => Keepers.Near(player, NPCType.StreetStall).Any();
}

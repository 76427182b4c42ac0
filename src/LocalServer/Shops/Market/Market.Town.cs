namespace LocalServer;

// Each day the town itself offers a few items, so that the market is not empty for a player who is alone. The town buys nothing.
public sealed partial class Market
{
    const int TownOffers = 5;

    /// <summary>Owner ID of the town, which sells these items. No character or guild has this ID.</summary>
    public const int Town = int.MinValue;

    DateOnly _lookedOn;

    void LookAtDay()
    {
        var today = Server.EventTime.Today;
        if (_lookedOn == today)
            return;
        Server.Database.Transact(() =>
        {
            // Finished offers are kept until their original end, so that players who still have them in a list can see the result.
            foreach (var old in _offers.All.Where(offer => offer.State is Offer.Fate.Paid or Offer.Fate.TakenBack && offer.Until <= Server.Now).ToArray())
                _offers.Remove(old);
            var ofTown = _offers.All.Where(offer => offer.Seller == Town).ToArray();
            if (ofTown.Any(offer => EventDay.Of(Server.EventTime.Of(offer.Since)) == today))
                return;
            foreach (var old in ofTown)
                ClearAway(old);
            var goods = Server.Tables.townOfferData.values.ToArray();
            new Random(today.DayNumber).Shuffle(goods);
            foreach (var thing in goods.Take(TownOffers))
            {
                Add(Server.Items.Add(new()
                {
                    Owner = Town, Place = (int)InventoryType.AUCTION, No = thing.item, Count = thing.count, Level = thing.level, GotAt = Server.Now,
                }), thing.price);
            }
        });
        _lookedOn = today;
    }

    void ClearAway(Offer old)
    {
        if (old.State == Offer.Fate.Open && ThingOf(old) is { } item)
        {
            item.Count = 0;
            Server.Items.Save(item);
        }
        _offers.Remove(old);
    }
}

namespace LocalServer;

// Each day the people of the town bring a few things, so that nobody who plays alone stands before an empty market. They buy nothing.
public sealed partial class Market
{
    const int TownOffers = 5;

    /// <summary>What they have to give away, for how much, and how far it was upgraded.</summary>
    static readonly (int no, int count, int price, int level)[] TownGoods =
    [
        (6021001, 10, 12, 1), // deep thread
        (6021002, 3, 12, 1), // lasting bubble
        (6021003, 1, 15, 1), // needle's eye
        (1010060, 10, 10, 1), // wayfarer's plum
        (1041011, 1, 8, 1), // weaver's awl
        (1041021, 1, 8, 1), // soft tongs
        (1042011, 1, 6, 1), // crab pearl
        (1042041, 1, 6, 1), // thimble stud
        (1042051, 1, 6, 1), // kite bead
        (5140041, 1, 10, 1), // faithful balloon
        (5150021, 1, 25, 1), // patchwork owl
        (2010016, 1, 45, 6), // boathook
        (2010036, 1, 45, 6), // windlass bow
        (2010046, 1, 45, 6), // masthead light
    ];

    /// <summary>The seller of what the town offers.</summary>
    const int Town = -1;

    DateOnly _lookedOn;

    void LookAtDay()
    {
        var today = Server.EventTime.Today;
        if (_lookedOn == today)
            return;
        Server.Database.Together(() =>
        {
            // A player with a finished offer in the list still learns what became of it.
            foreach (var old in _offers.All.Where(offer => offer.State is Offer.Fate.Paid or Offer.Fate.TakenBack && offer.Until <= Server.Now).ToArray())
                _offers.Remove(old);
            var ofTown = _offers.All.Where(offer => offer.Seller == Town).ToArray();
            if (ofTown.Any(offer => EventDay.Of(Server.EventTime.Of(offer.Since)) == today))
                return;
            foreach (var old in ofTown)
                Clear(old);
            var goods = TownGoods.Where(thing => Server.Tables.itemData.IsExist(thing.no)).ToArray();
            new Random(today.DayNumber).Shuffle(goods);
            foreach (var (no, count, price, level) in goods.Take(TownOffers))
                Add(Server.Items.Add(new() { Owner = Town, Place = (int)InventoryType.AUCTION, No = no, Count = count, Level = level, GotAt = Server.Now }), price);
        });
        _lookedOn = today;
    }

    void Clear(Offer old)
    {
        if (old.State == Offer.Fate.Open && ThingOf(old) is { } item)
        {
            item.Count = 0;
            Server.Items.Save(item);
        }
        _offers.Remove(old);
    }
}

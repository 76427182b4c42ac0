using static ServerApiResult;

namespace LocalServer;

/// <summary>Takes the price of prize draws from bag and storage, and gives the prizes.</summary>
sealed class Draws(Player player, bool isByParcel)
{
    /// <param name="Prize">Prize that was drawn.</param>
    /// <param name="IsInGarage">Whether it was put into storage instead of the bag.</param>
    public readonly record struct Gain(GameGachaPrizeElement Prize, bool IsInGarage);

    /// <summary>IDs of possible prizes for which there is no room.</summary>
    public int[] Overflow { get; private set; } = [];

    public List<Gain> Gains { get; } = [];

    Server Server => player.Session.Server;

    /// <summary>
    /// Draws one prize and takes the price from a resource that belongs to the account instead of the character. The prize is sent by
    /// letter.
    /// </summary>
    public ServerApiResult RunForResource(int resourceNo, int price, Func<GameGachaPrizeElement> draw)
    {
        var isPaid = Server.Database.TryTransact(() =>
        {
            if (!Server.Get<Purse>().PayResource(Server.Accounts.Of(player.Character), resourceNo, price))
                return false;
            Gains.Add(Give(draw()));
            return true;
        });
        return isPaid ? GAMEAPIRESULT_OK : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    /// <summary>Draws several prizes. Either all draws are paid and all prizes given, or nothing happens.</summary>
    /// <param name="costNo">ID of the item with which the player pays.</param>
    /// <param name="price">Price of all draws together.</param>
    /// <param name="prizes">All possible prizes.</param>
    /// <param name="times">Number of draws.</param>
    /// <param name="draw">Draws one prize.</param>
    public ServerApiResult Run(int costNo, int price, List<GameGachaPrizeElement> prizes, int times, Func<GameGachaPrizeElement> draw)
    {
        var piles = player.Bag.Free(costNo);
        if (piles.Sum(pile => pile.Count) < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // Checks before drawing whether there is room for every possible prize. Otherwise players with a full bag could try again until
        // they get the prize that fits.
        Overflow = isByParcel ? [] : [.. prizes.Where(prize => !HasRoom(KindOf(prize), prize.count * times)).Select(prize => prize.item).Distinct()];
        if (Overflow.Length > 0)
            return GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
        Server.Database.Transact(() =>
        {
            foreach (var (pile, count) in Bag.Choose(piles, price))
                player.Bag.Take(pile, count);
            for (var n = 0; n < times; n++)
                Gains.Add(Give(draw()));
        });
        return GAMEAPIRESULT_OK;
    }

    Gain Give(GameGachaPrizeElement prize)
    {
        var kind = KindOf(prize);
        if (isByParcel)
            Server.Get<Letters>().Deliver(Server.Accounts.Of(player.Character), [(kind, prize.count)]);
        else if (!player.Bag.Add(kind, prize.count))
        {
            if (kind.isDeposit != 0 && player.Bag.Add(kind, prize.count, InventoryType.GARAGE))
                return new(prize, IsInGarage: true);
            Server.Get<Letters>().Send(player.Character, Texts.DrawLeftTitle, Texts.DrawLeft, [new() { No = kind.itemNo, Count = prize.count, GotAt = Server.Now }]);
        }
        return new(prize, IsInGarage: false);
    }

    bool HasRoom(ItemElement kind, int count) =>
        player.Bag.HasRoom(kind, count) || kind.isDeposit != 0 && player.Bag.HasRoom(kind, count, InventoryType.GARAGE);

    ItemElement KindOf(GameGachaPrizeElement prize) => Server.Tables.itemData.Find(prize.item)!;
}

using static ServerApiResult;

namespace LocalServer;

/// <summary>Pays for draws with things of the bag and garage, and hands out what they bring.</summary>
sealed class Draws(Player player, bool isByParcel)
{
    /// <param name="Prize">What came.</param>
    /// <param name="IsInGarage">It lies in the garage instead of the bag.</param>
    public readonly record struct Gain(GameGachaPrizeElement Prize, bool IsInGarage);

    /// <summary>What would find no room.</summary>
    public int[] Overflow { get; private set; } = [];

    public List<Gain> Gains { get; } = [];

    Server Server => player.Session.Server;

    /// <summary>Draws once for something that the account holds instead of the character. It arrives by parcel.</summary>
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

    /// <summary>Draws so often: all of it is paid and given, or nothing is.</summary>
    /// <param name="costNo">What pays.</param>
    /// <param name="price">How much of it.</param>
    /// <param name="prizes">All that may come.</param>
    /// <param name="times">How often.</param>
    /// <param name="draw">Brings one of them.</param>
    public ServerApiResult Run(int costNo, int price, List<GameGachaPrizeElement> prizes, int times, Func<GameGachaPrizeElement> draw)
    {
        var piles = player.Bag.Free(costNo);
        if (piles.Sum(pile => pile.Count) < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // It is looked at before the luck: otherwise one could try again until something fits, and so choose the prizes.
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

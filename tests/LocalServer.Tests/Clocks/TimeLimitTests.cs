/*
 * Tests that benefits with an end date keep their remaining time when the system clock is wrong
 * for a while and then corrected. EnterMarket prepares a player with a guild beside a street
 * stall, Give grants one benefit of each kind, and Rights reads how much time each has left. Pass
 * moves the clock and runs the server, so that it sees each jump. Check then compares the
 * remaining times with those expected.
 */
namespace LocalServer;

public sealed class TimeLimitTests() : ServerTest(isGame: true)
{
    const int Tea = 1010027, Stew = 6039011, Quay = 10002;

    static readonly TimeSpan TenMinutes = TimeSpan.FromMinutes(10);

    [Theory]
    [InlineData(9, 35)]
    [InlineData(9, 730)]
    [InlineData(9, -21)]
    [InlineData(1, -20000)]
    public void TimeLimitedBenefitsKeepRemainingTimeAfterWrongSystemClock(int daysBefore, int days)
    {
        // Lets the server run through ordinary days first, one at a time, so that it has known a
        // steady clock before the jump.
        for (var day = 0; day < daysBefore; day++)
            Pass(TimeSpan.FromDays(1));
        using var peer = EnterMarket();
        Give(peer);
        var given = Rights(peer);

        Pass(TimeSpan.FromDays(days));
        // Takes back the jump and adds ten minutes. With 35 days the clock goes 35 days ahead and
        // then back by 35 days less ten minutes, so only ten minutes have really passed.
        Pass(TenMinutes - TimeSpan.FromDays(days));
        Check(given.Select(right => right with { Left = right.Left - TenMinutes }), peer);

        Pass(TimeSpan.FromDays(days));
        // This time the benefits are granted while the clock is wrong, and must still have their
        // full length once it is right.
        Give(peer);
        Pass(TenMinutes - TimeSpan.FromDays(days));
        Check(given, peer);
    }

    /// <summary>
    /// Looked up at each use, like the account and guild below, so that no object from before a
    /// restart is kept.
    /// </summary>
    Character Rowan => Server.Characters.Find("Rowan")!;

    Account Account => Server.Accounts.Of(Rowan);

    Guild Looms => Server.Get<Guilds>().Of(Rowan)!;

    Peer EnterMarket()
    {
        var peer = Peer.SignedIn(running);
        var rowan = Server.Characters.Find(peer.Create("Rowan"))!;
        var barter = Server.Tables.npcData.FindAll(Quay).Single(person => person.npcType == NPCType.StreetStall);
        rowan.Field = Quay;
        rowan.Position = barter.position;
        // The level is set to the one at which the stall keeper is shown.
        rowan.Level = barter.showLevel;
        Server.Characters.Save(rowan);
        new NumberedRecords<Guild>(Server.Database, "guilds").Add(new() { Name = "Looms", Members = { new() { No = rowan.No } } });
        // The guild was written directly to the database, and the restart makes the server load
        // it. The old connection is replaced afterwards, but its account is used again.
        running.Restart();
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(rowan.No);
        return peer;
    }

    void Give(Peer peer)
    {
        Server.Get<Courses>().Begin(Account, "plan");
        Rowan.Blessings[Stew] = Server.Now.AddMinutes(30);
        Rowan.LentUntil = Server.Now.AddHours(3);
        Looms.Rentals[1] = new(1, Server.Now.AddDays(30));
        Looms.Running[1] = new(Server.Now.AddHours(8), 1);
        Looms.Style = new(1, Server.Now.AddDays(7));
        var bag = Server.World.Players.Single().Bag;
        // An offer needs an item, so each call adds a tea and puts it up for sale. Offers thus
        // pile up, and Rights reads the last one listed.
        bag.Add(Server.Tables.itemData.Find(Tea)!, 1);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, peer.Ask<UserMarketRegistProductsResponse>(
            new UserMarketRegistProductsRequest { itemUid = bag.Free(Tea)[0].Uid, amount = 1, price = 10, password = "" }).result);
    }

    (string Name, TimeSpan Left)[] Rights(Peer peer) =>
    [
        ("plan", Account.Courses["plan"] - Server.Now),
        ("food", Rowan.Blessings[Stew] - Server.Now),
        ("costumes", Rowan.LentUntil - Server.Now),
        ("islet", Looms.Rentals[1].End - Server.Now),
        ("skill", Looms.Running[1].Until - Server.Now),
        ("style", Looms.Style!.Until - Server.Now),
        ("offer", DateTimeOffset.FromUnixTimeSeconds(peer.Ask<UserMarketProductsSearchResponse>(
            new UserMarketProductsSearchRequest { onlyOwn = true, limit = 50 }).infoS![^1].expireDate) - Server.Now),
    ];

    /// <summary>
    /// Pairs the two lists by position, so expected must be in the order that Rights returns.
    /// Differences count in both directions, since a benefit may become neither shorter nor longer.
    /// </summary>
    void Check(IEnumerable<(string Name, TimeSpan Left)> expected, Peer peer)
    {
        // The remaining times may differ by ten minutes. Subscriptions may differ by half a day, because they always last until midnight.
        foreach (var ((name, left), now) in expected.Zip(Rights(peer)))
            Assert.True((now.Left - left).Duration() <= (name == "plan" ? TimeSpan.FromHours(13) : TenMinutes), $"{name}: {now.Left} left in place of {left}.");
    }

    void Pass(TimeSpan time)
    {
        // A negative time turns the clock back. The server runs after every change, as two changes
        // in a row would otherwise look like one.
        running.Now += time;
        running.Run();
    }
}

namespace LocalServer;

public sealed class MapChangeTests() : ServerTest(isGame: true)
{
    const int Lobby = 10001, Meadow = 10101, EmberSteps = 10102, Backwind = 10109, Owl = 3902;

    [Fact]
    public void TemporaryEffectsContinueOnNextMapExceptPvpMaps()
    {
        using var rowan = new Fighter(running, "Rowan", Meadow);
        var before = rowan.OnServer;
        before.Character.JobExp = 100_000;
        before.IsBoosted = true;
        before.TakeShape(Owl, Server.Time + 600);
        before.Afflictions.Take(new(Change.Size, [33, 600]), before, 0, Server.Time);
        before.Afflictions.Take(new(Change.Cost, [-10, 600]), before, 0, Server.Time);
        before.Afflictions.Take(new(Condition.Poison, [100, 600]), before, 1, Server.Time);
        rowan.Go(EmberSteps);
        Assert.Equal((true, true, true, false, Owl, true), State());
        rowan.Go(Backwind);
        Assert.Equal((true, false, false, false, 0, true), State());

        (bool, bool, bool, bool, int, bool) State()
        {
            var player = rowan.OnServer;
            var has = player.Afflictions.Has;
            return (player != before, has(Change.Size), has(Change.Cost), has(Condition.Poison), player.Shape, player.IsBoosted);
        }
    }

    [Fact]
    public void WeakerBuffContinuesOnNextMapAfterStrongerOneEnds()
    {
        const string ward = "upMagDefRate";
        using var rowan = new Fighter(running, "Rowan", Meadow);
        var before = rowan.OnServer;
        before.Afflictions.Take(new(ward, [30, 3]), before, 0, Server.Time);
        before.Afflictions.Take(new(ward, [20, 600]), before, 0, Server.Time);
        rowan.Go(EmberSteps);
        for (var i = 0; i < 40; i++)
            rowan.Step();
        Assert.Equal(0.2f, rowan.OnServer.Afflictions.Share(ward), 3);
    }

    [Theory]
    [InlineData(true, Lobby)]
    [InlineData(false, Backwind)]
    public void LoginNeverStartsOnPvpMapButReconnectionReturnsThere(bool isComing, int field)
    {
        using var rowan = new Fighter(running, "Rowan", Backwind);
        var no = rowan.OnServer.Character.No;
        rowan.Peer.Dispose();
        running.Wait(() => Server.World.Find(no) is null ? "" : null, "a lost line");
        using var again = Peer.SignedIn(running, rowan.Peer.Account);
        Assert.Equal(field, again.Enter(isComing ? no : 0).inFieldNumber);
    }

    [Fact]
    public void OtherPlayersSeeNaturalHealthRegeneration()
    {
        using var rowan = new Fighter(running, "Rowan", Meadow);
        using var linden = new Fighter(running, "Linden", Meadow);
        linden.Step();
        linden.Step();
        Wounds.Strike(rowan.OnServer, rowan.OnServer, rowan.OnServer.Hp / 2);
        linden.Step();
        rowan.OnServer.Heal(rowan.OnServer.MaxHp);
        linden.Hits.Clear();
        linden.Step();
        Assert.Equal([(rowan.Seat, 100, false)], linden.Hits.Select(hit => (hit.inHitSeatNumber, (int)hit.inHitHpPercent, hit.viewDamage)));
    }
}

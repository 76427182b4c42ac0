namespace LocalServer;

/// <summary>Caves and their monsters, such as the boss who sleeps at the end of the first cave.</summary>
public sealed class CaveTests : ServerTest
{
    const int Kiln = 10103, Heights = 10106, Spool = 10107, Loft = 10108, Grandmother = 9, Kilnling = 15, Snipbeetle = 73, Selvage = 77;

    readonly Fighter _fighter;

    public CaveTests() : base(isGame: true) => _fighter = new(running, "Rowan", Kiln);

    // The walls of the caves are nine metres high, and monsters cannot reach players on top of them.
    [Theory]
    [InlineData(Kiln)]
    [InlineData(Spool)]
    public void CaveMonstersNeverStandOnWalls(int cave)
    {
        _fighter.Go(cave);
        var monsters = _fighter.OnServer.Field.Monsters.ToArray();
        for (var round = 0; round < 8; round++)
        {
            Assert.All(monsters, monster => Assert.InRange(monster.Position.Y, -1, 4));
            foreach (var monster in monsters)
                monster.FlyBack(new Vector3(round % 2 * 20 - 10, 0, 0), Server.Time);
            Wait(10);
        }
    }

    [Fact]
    public void NewlySpawnedBossWaitsBeforeAttacking()
    {
        var player = _fighter.OnServer;
        var field = _fighter.OnServer.Field;
        var grandmother = field.Monsters.Single(monster => monster.Kind.monster_no == Grandmother);
        Wounds.Strike(player, grandmother, grandmother.MaxHp);
        player.Warp(grandmother.Position);
        field.Spawn(Grandmother, grandmother.Home, player.Position + new Vector3(0, 0, 2));
        Wait(2);
        Assert.Null(_fighter.Peer.Take<CastSpellResponsePacket>());
        Wait(3);
        _fighter.Peer.Wait<CastSpellResponsePacket>();
    }

    /// <summary>Monsters of the same kind can differ between maps: those in the Old Loft are stronger and do not attack first.</summary>
    [Theory]
    [InlineData(Heights, true, 28, 30)]
    [InlineData(Loft, false, 29, 40)]
    public void MonsterStatsAndBehaviourDifferBetweenMaps(int field, bool hunts, int level, int money)
    {
        _fighter.Go(field);
        var player = _fighter.OnServer;
        var beetles = player.Field.Monsters.Where(monster => monster.Kind.monster_no == Snipbeetle).ToArray();
        var beetle = beetles[0];
        player.Warp(beetle.Position + new Vector3(0, 0, 1));
        Wait(10);
        Assert.Equal(hunts, _fighter.Peer.Take<CastSpellResponsePacket>(cast => Array.Exists(beetles, one => one.Seat == cast.inSeatNumber)) is not null);
        player.Revive(100);
        var before = player.Character.Money;
        Wounds.Strike(player, beetle, beetle.MaxHp);
        Assert.Equal((level, money), (beetle.Level, player.Character.Money - before));
    }

    /// <summary>The words of a boss are shown to all players in the cave, with the boss's name in each player's language.</summary>
    [Fact]
    public void BossMessageShowsTranslatedBossName()
    {
        _fighter.Go(Loft);
        var player = _fighter.OnServer;
        var ruler = player.Field.Monsters.Single(monster => monster.Kind.monster_no == Selvage);
        Wounds.Strike(player, ruler, ruler.MaxHp);
        Assert.Equal("Selvage", _fighter.Peer.Wait<ChatResponsePacket>().inName);
    }

    [Fact]
    public void CaveBossSummonsHelpersWhoDisappearAfterItsDefeat()
    {
        var player = _fighter.OnServer;
        var field = _fighter.OnServer.Field;
        var grandmother = field.Monsters.Single(monster => monster.Kind.monster_no == Grandmother);
        player.Warp(grandmother.Position + new Vector3(0, 0, -8));
        grandmother.Hurt(player, grandmother.MaxHp / 2);
        for (var i = 0; i < 60 && !field.Monsters.Any(IsKilnling); i++)
        {
            player.Revive(100);
            Wait(1);
        }
        Assert.Equal(3, field.Monsters.Count(IsKilnling));

        // The boss never has more than three helpers, but dead helpers are replaced.
        Wounds.Strike(player, field.Monsters.First(IsKilnling), 100_000);
        for (var i = 0; i < 90; i++)
        {
            player.Revive(100);
            grandmother.Hurt(player, 1);
            _fighter.Peer.Ask("GetSrvTime");
            Wait(1);
            Assert.InRange(field.Monsters.Count(IsKilnling), 2, 3);
        }
        Assert.Equal(3, field.Monsters.Count(IsKilnling));

        Wounds.Strike(player, grandmother, grandmother.Hp);
        Wait(30);
        Assert.DoesNotContain(field.Monsters, monster => IsKilnling(monster) || monster.Kind.monster_no == Grandmother);

        // The boss appears again only after a while.
        for (var i = 0; i < 2; i++)
        {
            _fighter.Peer.Ask("GetSrvTime");
            Wait(35);
        }
        Assert.Contains(field.Monsters, monster => monster.Kind.monster_no == Grandmother && monster != grandmother);

        static bool IsKilnling(Monster monster) => monster.Kind.monster_no == Kilnling;
    }

    [Fact]
    public void PlayerIsToldWhenDefeatedBossReturns()
    {
        using var visitor = new Fighter(running, "Suli", Kiln);
        var grandmother = _fighter.OnServer.Field.Monsters.Single(monster => monster.Kind.monster_no == Grandmother);
        visitor.OnServer.Warp(grandmother.Position + new Vector3(0, 0, -40));
        _fighter.OnServer.Warp(grandmother.Position + new Vector3(0, 0, -8));
        Wounds.Strike(_fighter.OnServer, grandmother, grandmother.Hp);
        Wait(20);
        visitor.OnServer.Warp(grandmother.Position + new Vector3(0, 0, -8));
        Wait(1);
        visitor.Peer.Wait<CommandPacket>(news => news.all_args == $"notify_ruler_away {Grandmother} 70");
    }

    [Fact]
    public void DefeatedPlayerRevivesInLastVisitedTownNearUsedExit()
    {
        const int quay = 10002, shoals = 10105;
        var pier = Server.Tables.fieldPortalData.FindFieldIDList(quay).Single(portal => portal.to_field_no == shoals).position;
        _fighter.Go(quay);
        _fighter.Appear(pier);
        _fighter.Go(Spool);
        Wounds.Strike(_fighter.OnServer.Field.Monsters[0], _fighter.OnServer, 100_000);
        _fighter.GiveUp();
        Assert.Equal(quay, _fighter.OnServer.Field.No);
        Assert.InRange(Vector3.Distance(pier, _fighter.Position), 3, 15);
    }

    void Wait(double seconds)
    {
        for (var time = 0.0; time < seconds; time += 0.1)
            Server.Step(0.1);
    }
}

namespace LocalServer;

public sealed class AfflictionTests : IDisposable
{
    const int Dewbell = 1, Cloudram = 2, Kilnwalker = 4;

    readonly RunningServer running = new(isGame: true);
    readonly Fighter fighter;

    public AfflictionTests() => fighter = new(running, "Rowan");

    public void Dispose()
    {
        fighter.Dispose();
        running.Dispose();
    }

    [Theory]
    [InlineData("poison 100 3.5", Cloudram, 30)]
    [InlineData("poison 0 3.5", Cloudram, 0)]
    [InlineData("poison 100 3.5", Kilnwalker, 30)]
    [InlineData("poison 100 30", Dewbell, 54)]
    public void PoisonHurtsEachSecondUntilItIsOver(string script, int kind, int lost)
    {
        var monster = Afflict(kind, script, strength: 10);
        Wait(8);
        Assert.Equal(lost, monster.MaxHp - monster.Hp);
    }

    [Theory]
    [InlineData("stun 100 4", Cloudram, true)]
    [InlineData("sleep 100 4", Cloudram, true)]
    [InlineData("stun 100 4", Kilnwalker, false)]
    public void OnlyTheSteadfastActWhileTheyAreStunned(string script, int kind, bool isHelpless)
    {
        var monster = Afflict(kind, script, strength: 0);
        Assert.Equal(isHelpless, monster.Afflictions.IsHelpless);
        if (!isHelpless)
            return;
        var place = monster.Position;
        monster.Hurt(fighter.OnServer, 1);
        Wait(3);
        Assert.Equal(place, monster.Position);
        Wait(3);
        Assert.NotEqual(place, monster.Position);
    }

    [Fact]
    public void ABlowWakesTheSleeping()
    {
        var monster = Afflict(Cloudram, "sleep 100 30", strength: 0);
        Wounds.Strike(fighter.OnServer, monster, 1);
        Assert.False(monster.Afflictions.IsHelpless);
    }

    [Fact]
    public void WhatRaisesAValueEnds()
    {
        var player = fighter.OnServer;
        player.Afflictions.Take(new("upAtkRate", [30, 2]), player, 0, running.Server.Time);
        Assert.Equal(0.3f, player.Afflictions.Share("upAtkRate"), 3);
        Wait(3);
        Assert.Equal(0, player.Afflictions.Share("upAtkRate"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void WhoResistsStaysAwake(float resistance, bool isHelpless)
    {
        var player = fighter.OnServer;
        running.Server.Get<Bonuses>().Add((_, sum) => sum.addSleepResistRate += resistance);
        player.Reckon();
        player.Afflictions.Take(new("sleep", [100, 5]), player, 0, running.Server.Time);
        Assert.Equal(isHelpless, player.Afflictions.IsHelpless);
    }

    [Theory]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_FIRE, true)]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_FIRE2, true)]
    [InlineData(AttackCollisionElement.DAMAGE_ELEMENT_WATER, false)]
    public void AWardHoldsAgainstItsElementOnly(sbyte element, bool holds)
    {
        var player = fighter.OnServer;
        running.Server.Get<Bonuses>().Add((_, sum) => sum.highElementResistStatusS = [new() { attribute = (int)ElementType.Fire1, value = 1 }]);
        player.Reckon();
        var monster = player.Field.Monsters.First(monster => monster.Kind.monster_no == Kilnwalker);
        var blow = new AttackCollisionElement { damage_element = element, damage_player_coefficient = 10, periphery_damage_coefficient = 1 };
        Assert.Equal(holds, Damage.OnPlayer(monster, player, blow, rate: 0) == 1);
    }

    Monster Afflict(int kind, string script, long strength)
    {
        var monster = fighter.OnServer.Field.Monsters.First(monster => monster.Kind.monster_no == kind);
        foreach (var command in ScriptCommand.Read(script))
            monster.Afflictions.Take(command, fighter.OnServer, strength, running.Server.Time);
        return monster;
    }

    void Wait(double seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
            fighter.Step();
    }
}

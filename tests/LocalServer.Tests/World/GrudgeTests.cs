/*
 * Shows whom a monster fights when its target is gone, by rousing one weak-hitting monster amid a
 * ring of simulated players and dealing fixed amounts of damage on the server. Time moves only
 * through Pass, which steps the server and then lets the given fighters follow. The target is
 * judged from outside, by the direction the monster faces, so the players have to stand far apart
 * around it. Health back at its maximum is the sign that the monster has given up.
 */
namespace LocalServer;

/// <summary>A monster that loses its target attacks the next player who has fought it.</summary>
public sealed class GrudgeTests() : ServerTest(isGame: true)
{
    const int Cloudram = 2, Selvage = 77, GateKnot = 3002;

    public enum Way { Falls, Leaves, TakesAnotherShape }

    [Theory]
    [InlineData(Selvage, Way.Falls)]
    [InlineData(Selvage, Way.Leaves)]
    [InlineData(Selvage, Way.TakesAnotherShape)]
    [InlineData(GateKnot, Way.Falls)]
    [InlineData(Cloudram, Way.Falls)]
    public void MonsterTurnsToNextAttackerWhenItsTargetIsLost(int kind, Way way)
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        using var third = new Fighter(running, "Alder");
        var monster = Rouse(kind, first, second, third);
        // The amounts set the expected order: the first attacker is faced first although the third
        // deals more, and after its loss 5 points outrank 2, so the third comes before the second.
        monster.Hurt(first.OnServer, 3);
        monster.Hurt(second.OnServer, 2);
        monster.Hurt(third.OnServer, 5);
        AssertTurnsTo(first, monster, first, second, third);
        Lose(first, way);
        AssertTurnsTo(third, monster, second, third);
        Lose(third, way);
        AssertTurnsTo(second, monster, second);
        // 3 + 2 + 5 = 10 points are still missing, so the monster must not heal while it passes
        // from one target to the next.
        Assert.Equal(monster.MaxHp - 10, monster.Hp);
        Lose(second, Way.Falls);
        Pass(35, second);
        Assert.Equal(monster.MaxHp, monster.Hp);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MonsterIgnoresBystanderUnlessItsHelpersAreAttacked(bool fightsHelpers)
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        var monster = Rouse(Selvage, first, second);
        monster.Hurt(first.OnServer, 3);
        var helper = monster.Field.Spawn(Cloudram, monster.Home, monster.Position, monster)!;
        // This single point of damage is the only difference between the two cases; the second
        // player never hurts the monster itself.
        if (fightsHelpers)
            helper.Hurt(second.OnServer, 1);
        Pass(1, first, second);
        Lose(first, Way.Falls);
        Pass(30, second);
        // One flag serves both checks: without a fight against the helper, the monster is back at
        // full health and the helper is gone.
        Assert.Equal(fightsHelpers, monster.Hp < monster.MaxHp);
        Assert.Equal(fightsHelpers, helper.IsAlive);
    }

    [Fact]
    public void MonsterGivesUpTargetsThatTakeNoDamage()
    {
        using var first = new Fighter(running, "Rowan") { Nimbleness = 1 };
        using var second = new Fighter(running, "Linden") { Nimbleness = 1 };
        var monster = Rouse(GateKnot, first, second);
        monster.Hurt(first.OnServer, 3);
        monster.Hurt(second.OnServer, 5);
        AssertTurnsTo(first, monster, first, second);
        // Nobody is lost in between, so the monster has to turn away from a player who is still
        // standing there.
        AssertTurnsTo(second, monster, first, second);
        Pass(30, first, second);
        Assert.Equal(monster.MaxHp, monster.Hp);
    }

    [Fact]
    public void ReconnectedPlayerKeepsDamageDealtToMonster()
    {
        using var first = new Fighter(running, "Rowan");
        using var second = new Fighter(running, "Linden");
        var monster = Rouse(Selvage, first, second);
        monster.Hurt(first.OnServer, 3);
        monster.Hurt(second.OnServer, 2);
        first.Return();
        // OnServer is read anew after the return, so the lookup uses the player that the fighter
        // has now.
        Assert.Equal((3, 2), (monster.Wounds[first.OnServer], monster.Wounds[second.OnServer]));
    }

    // Creates a monster that causes hardly any damage, with the players standing around it.
    Monster Rouse(int no, params Fighter[] fighters)
    {
        var kind = Server.Tables.monsterData.Find(no)!;
        (kind.weapon_min_atk, kind.weapon_max_atk, kind.weapon_min_magatk, kind.weapon_max_magatk) = (1, 1, 1, 1);
        var monster = fighters[0].OnServer.Field.Summon(kind, fighters[0].Position, 0)!;
        // Spreads the players evenly on a circle of radius 3: three stand at 0, 120 and 240
        // degrees, far more apart than the 10 degrees that AssertTurnsTo allows.
        for (var i = 0; i < fighters.Length; i++)
            fighters[i].Appear(monster.Position + Vector3.Transform(3 * Vector3.UnitZ, Angles.Yaw(360f * i / fighters.Length)));
        return monster;
    }

    void AssertTurnsTo(Fighter prey, Monster monster, params Fighter[] fighters)
    {
        for (var end = Server.Time + 20; Server.Time < end; Pass(0.1, fighters))
        {
            // The remainder brings the difference into -180 to 180 degrees, so directions of 359
            // and 1 differ by 2 and not by 358.
            if (MathF.Abs(MathF.IEEERemainder(Actor.YawOf(prey.OnServer.Position - monster.Position) - monster.Rotation.Y, 360)) < 10)
                return;
        }
        Assert.Fail($"It does not turn to {prey.OnServer.Character.Name}.");
    }

    void Lose(Fighter fighter, Way way)
    {
        var player = fighter.OnServer;
        if (way == Way.Falls)
            player.Hurt(player.MaxHp, Server.Time);
        else if (way == Way.Leaves)
            player.Leave();
        else
            player.TakeShape(1, Server.Time + 600);
    }

    void Pass(double seconds, params Fighter[] fighters)
    {
        // Stopping half a step early keeps rounding errors from adding a step: 0.1 seconds give
        // one step, and 1 second gives ten.
        for (var end = Server.Time + seconds - 0.05; Server.Time < end;)
        {
            Server.Step(0.1);
            Array.ForEach(fighters, fighter => fighter.Follow());
        }
    }
}

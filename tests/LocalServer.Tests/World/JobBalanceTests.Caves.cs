/*
 * Measures fights between a team of simulated players and one cave boss. Both tests go through
 * Face, which the dungeon tests use as well: it creates a server and a team, brings the team to
 * the boss, and steps the server until the boss or the whole team is dead. It returns whether the
 * boss died and how long that took on the server's clock.
 */
namespace LocalServer;

// The cave bosses can be defeated by one good player of their level, or by two players of a lower level.
public sealed partial class JobBalanceTests
{
    const int Grandmother = 9;
    const int Spool = 10107, GreatTangle = 57, HoneyedTea = 1010028;
    const int Loft = 10108, Selvage = 77, KilnLoaf = 1010034;

    /// <summary>
    /// The numbers after the level are indexes into Lines: "22, 0, 2" means two players of level
    /// 22, one with a sword and one with a cane.
    /// </summary>
    [Theory]
    [InlineData(Kiln, Grandmother, HoneyedTea, 15, 0)]
    [InlineData(Kiln, Grandmother, HoneyedTea, 15, 1)]
    [InlineData(Kiln, Grandmother, HoneyedTea, 15, 2)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 0)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 1)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 2)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 22, 0, 2)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 0)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 1)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 2)]
    [InlineData(Loft, Selvage, KilnLoaf, 28, 0, 2)]
    public void CaveBossIsBeatenByPlayersWhoDodgeItsAttacks(int cave, int kind, int meal, int level, params int[] lines)
    {
        var (isBeaten, seconds) = Face(cave, kind, meal, level, nimbleness: 0.85, lines);
        Assert.True(isBeaten);
        Assert.InRange(seconds, 60, 240);
    }

    [Theory]
    [InlineData(Kiln, Grandmother, 15)]
    [InlineData(Spool, GreatTangle, 24)]
    [InlineData(Loft, Selvage, 30)]
    public void CaveBossDefeatsPlayerWhoStandsStill(int cave, int kind, int level) =>
        Assert.False(Face(cave, kind, Tea, level, nimbleness: 0, 0).isBeaten);

    (bool isBeaten, double seconds) Face(int cave, int kind, int meal, int level, double nimbleness, params int[] lines)
    {
        using var running = new RunningServer(isGame: true);
        var team = Array.ConvertAll(lines, line => new Member(Lines[line], stage: level < 20 ? 1 : 2, level, running, cave < FieldElement.FirstPrivateNo ? cave : Kiln, meal, nimbleness));
        if (cave >= FieldElement.FirstPrivateNo)
        {
            var room = new Room(running.Server, PvpRoomMode.Challenge, new() { Field = cave, Places = 4, Wait = 10, Duration = 900 });
            foreach (var member in team)
            {
                running.Server.Get<Rooms>().Reserve(member.Player.Character, room.Copy.No);
                member.Fighter.Go(room);
            }
            while (room.IsWaiting)
                running.Server.Step(0.1);
            // The boss is looked up with Single below, so the field must have its monsters by
            // then.
            room.Copy.Field.Populate();
        }
        // Read only now, because entering a room changes the players' field.
        var field = team[0].Player.Field;
        var boss = field.Monsters.Single(monster => monster.Kind.monster_no == kind);
        var start = running.Server.Time;
        foreach (var member in team)
            member.Fighter.Appear(boss.Position + new Vector3(0, 0, -4));
        // A team that dies ends the loop too, and the living boss then makes the result false.
        while (boss.IsAlive && team.Any(member => member.Player.IsAlive))
        {
            running.Server.Step(0.1);
            foreach (var member in team)
            {
                member.Fighter.Follow();
                member.Act(field);
            }
        }
        output.WriteLine($"{running.Server.Named(boss.Kind)}, level {level}: {running.Server.Time - start:0} s; {string.Join("; ", team.AsEnumerable())}");
        Array.ForEach(team, member => member.Fighter.Dispose());
        return (!boss.IsAlive, running.Server.Time - start);
    }
}

namespace LocalServer;

// Whoever waits at the end of a cave: one good player of its level beats it, or two who are younger.
public sealed partial class JobBalanceTests
{
    const int Spool = 10107, GreatTangle = 57, HoneyedTea = 1010028;
    const int Loft = 10108, Selvage = 77, KilnLoaf = 1010034;

    [Theory]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 0)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 1)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 24, 2)]
    [InlineData(Spool, GreatTangle, HoneyedTea, 22, 0, 2)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 0)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 1)]
    [InlineData(Loft, Selvage, KilnLoaf, 30, 2)]
    [InlineData(Loft, Selvage, KilnLoaf, 28, 0, 2)]
    public void TheBossOfACaveIsBeaten(int cave, int kind, int meal, int level, params int[] lines)
    {
        using var running = new RunningServer(isGame: true);
        var team = Array.ConvertAll(lines, line => new Member(Lines[line], stage: 2, level, running, cave, meal));
        var field = team[0].Player.Field;
        var boss = field.Monsters.Single(monster => monster.Kind.monster_no == kind);
        var start = running.Server.Time;
        foreach (var member in team)
            member.Fighter.Appear(boss.Position + new Vector3(0, 0, -4));
        while (boss.IsAlive && team.Any(member => member.Player.IsAlive))
        {
            running.Server.Step(0.1);
            foreach (var member in team)
            {
                member.Fighter.Follow();
                member.Act(field);
            }
        }
        output.WriteLine($"{boss.Kind.monster_jname}, level {level}: {running.Server.Time - start:0} s; {string.Join("; ", team.AsEnumerable())}");
        Assert.False(boss.IsAlive);
        Assert.InRange(running.Server.Time - start, 60, 240);
        Array.ForEach(team, member => member.Fighter.Dispose());
    }
}

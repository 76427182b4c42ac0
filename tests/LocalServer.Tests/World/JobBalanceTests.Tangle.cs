/*
 * Lets one or two players fight the Great Tangle in the Spool, with the default nimbleness of
 * Member, 0.5, and not the 0.85 that the other boss tests pass. The server moves in steps of 0.1
 * seconds, and after each one every member follows and then acts.
 */
namespace LocalServer;

// Whoever lies at the end of the Spool: one good player of its level beats it, or two who are younger.
public sealed partial class JobBalanceTests
{
    const int Spool = 10107, GreatTangle = 57, HoneyedTea = 1010028;

    [Theory]
    [InlineData(24, 0)]
    [InlineData(24, 1)]
    [InlineData(24, 2)]
    [InlineData(22, 0, 2)]
    public void TheGreatTangleIsBeaten(int level, params int[] lines)
    {
        using var running = new RunningServer(isGame: true);
        var team = Array.ConvertAll(lines, line => new Member(Lines[line], stage: 2, level, running, Spool, HoneyedTea));
        var field = team[0].Player.Field;
        var boss = field.Monsters.Single(monster => monster.Kind.monster_no == GreatTangle);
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
        // Written before the assertions, so that a failed fight also shows its duration and the
        // state of each player.
        output.WriteLine($"level {level}: {running.Server.Time - start:0} s; {string.Join("; ", team.AsEnumerable())}");
        Assert.False(boss.IsAlive);
        Assert.InRange(running.Server.Time - start, 60, 240);
        Array.ForEach(team, member => member.Fighter.Dispose());
    }
}

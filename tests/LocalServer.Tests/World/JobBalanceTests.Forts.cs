/*
 * Simulates the storming of a fort that nobody owns. Storm gives each member a guild and an
 * alliance, places them all in one FortBattle, and steps the server until the battle is over or
 * the whole team is dead. Success is then read from the owners that Sieges records, so surviving
 * is not enough.
 */
using static ServerApiResult;

namespace LocalServer;

// One good player can capture a fort without an owner in less than an evening, and several players can do it faster.
public sealed partial class JobBalanceTests
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 1)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    [InlineData(1, 0, 1, 2)]
    public void UnownedFortIsCapturedByPlayersWhoDodgeAttacks(int fort, params int[] lines)
    {
        var (isTaken, seconds) = Storm(fort, KilnLoaf, nimbleness: 0.85, lines);
        Assert.True(isTaken);
        Assert.InRange(seconds, 100, 600);
    }

    [Fact]
    public void FortGuardsDefeatPlayerWhoStandsStill() => Assert.False(Storm(1, Tea, nimbleness: 0, 0).isTaken);

    (bool isTaken, double seconds) Storm(int fort, int meal, double nimbleness, params int[] lines)
    {
        using var running = new RunningServer(isGame: true);
        var server = running.Server;
        var team = Array.ConvertAll(lines, line => new Member(Lines[line], stage: 3, level: 30, running, Kiln, meal, nimbleness));
        var battle = new FortBattle(server, server.Tables.siegeFortsData.Find(fort)!, 3600);
        foreach (var member in team)
        {
            member.Player.Character.Money += 6000;
            Assert.Equal(GAMEAPIRESULT_OK, member.Fighter.Peer.Ask<GuildCreateRespons>(new GuildCreateRequest($"Looms{member.Player.Character.Job}", 0)).result);
            Assert.Equal(GAMEAPIRESULT_OK, member.Fighter.Peer.Ask<SiegeMakeAllianceResponse>(new SiegeMakeAllianceRequest()).result);
            server.Get<Rooms>().Place(member.Player.Character, battle);
        }
        // The members are placed in the battle before it starts, but enter it only afterwards.
        battle.Start();
        Array.ForEach(team, member => member.Fighter.Go(battle));
        var start = server.Time;
        while (battle.IsPlaying && team.Any(member => member.Player.IsAlive))
        {
            server.Step(0.1);
            foreach (var member in team)
            {
                member.Fighter.Follow();
                member.Act(battle.Field);
            }
        }
        var seconds = server.Time - start;
        output.WriteLine($"Fort {fort}: {seconds:0} s; {string.Join("; ", team.AsEnumerable())}");
        Array.ForEach(team, member => member.Fighter.Dispose());
        // The fort has no owner at first, so any owner now means that it was captured.
        return (server.Get<Sieges>().OwnersOf(fort) is not null, seconds);
    }
}

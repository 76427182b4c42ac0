/// <summary>Whatever others do all the time, a player's game sends few requests because of it. The server would let it wait otherwise.</summary>
public sealed class CausedRequestsTests : FieldJourney
{
    [Fact]
    public void GuildThatAlwaysChangesItsMasterCausesFewRequests()
    {
        const int seconds = 3;
        EnterField();
        Guest[] masters = [Invite("Suli"), Invite("Bram")];
        var guild = Found(Server.World.Find(masters[0].No)!);
        guild.Members.AddRange([new() { No = masters[1].No }, new() { No = Own.playerNo }]);
        Server.Get<Guilds>().Save(guild);
        var requests = 0;
        Server.Requests.Swallows = (session, _) =>
        {
            requests += session.Player == OnServer ? 1 : 0;
            return false;
        };
        for (var frame = 0; frame < 60 * seconds; frame++)
        {
            masters[frame % 2].Send(new GuildInfoSetRequest(0, masters[(frame + 1) % 2].No, "", ""));
            Step();
        }
        Assert.InRange(requests, 1, 15 * seconds);
    }
}

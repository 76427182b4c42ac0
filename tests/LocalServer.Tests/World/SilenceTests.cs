namespace LocalServer;

/// <summary>A player whose client sends nothing any more is logged out, and is no longer visible to others.</summary>
public sealed class SilenceTests : TownTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SilentClientIsLoggedOutAfterOneMinute(bool hasShopped)
    {
        if (hasShopped)
        {
            // While the shop, a cutscene or a file dialog is open, the client asks for a longer time limit. Afterwards it restores the
            // normal one.
            Peer.Send(new CommandRequestPacket("SetSesTimeout", 600));
            Peer.Send(new CommandRequestPacket("SetSesTimeout", 0));
        }
        Peer.Ask("GetSrvTime");
        running.Run(55);
        Assert.NotEmpty(Server.World.Players);
        running.Run(10);
        Assert.Empty(Server.World.Players);
    }

    [Fact]
    public void SilentConnectionsDoNotKeepNewcomersOut()
    {
        Server.MostSessions = 20;
        for (var connections = 0; connections < Server.MostSessions; connections++)
            Peer.SignedIn(running, Peer.Account);
        using var suli = Peer.SignedIn(running);
        suli.Enter(suli.Create("Suli"));
        Assert.Equal(["Rowan", "Suli"], Server.World.Players.Select(player => player.Character.Name));
    }
}

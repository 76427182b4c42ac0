namespace LocalServer;

/// <summary>A player whose client stays silent is logged out, and does not stay visible to others.</summary>
public sealed class SilenceTests : TownTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void IsGoneAfterAMinute(bool hasShopped)
    {
        if (hasShopped)
        {
            // The shop, films and the choice of a picture ask for a longer time limit, and give it back afterwards.
            Peer.Send(new CommandRequestPacket("SetSesTimeout", 600));
            Peer.Send(new CommandRequestPacket("SetSesTimeout", 0));
        }
        Peer.Ask("GetSrvTime");
        running.Run(55);
        Assert.NotEmpty(Server.World.Players);
        running.Run(10);
        Assert.Empty(Server.World.Players);
    }
}

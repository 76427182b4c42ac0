namespace LocalServer;

/// <summary>Whoever says nothing any more has lost the line, and does not stand about for others.</summary>
public sealed class SilenceTests : TownTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void IsGoneAfterAMinute(bool hasShopped)
    {
        if (hasShopped)
        {
            // The shop, films and the choice of a picture ask for more time, and give it back.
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

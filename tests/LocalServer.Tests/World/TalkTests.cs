namespace LocalServer;

public sealed class TalkTests : IDisposable
{
    readonly RunningServer running = new();

    public void Dispose() => running.Dispose();

    [Theory]
    [InlineData(ChatType.SAY, 0, true)]
    [InlineData(ChatType.WHIS, 0, true)]
    [InlineData(ChatType.WHIS, 1000, false)]
    [InlineData(ChatType.PARTY, 0, false)]
    public void LinesReachWhomTheyAreFor(ChatType type, int offset, bool isHeard)
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        var listener = first.Create("Rowan");
        first.Enter(listener, channel: 1);
        second.Enter(second.Create("Linden"), channel: 1);
        first.Wait<MoveLightResponsePacket>();
        second.Send(new ChatRequestPacket(listener + offset, " ", "Hello", type));
        Assert.Equal("Linden", second.Wait<ChatResponsePacket>().inName);
        first.Ask("GetSrvTime");
        Assert.Equal(isHeard, first.Take<ChatResponsePacket>(line => line.inMessage == "Hello") != null);
    }

    [Theory]
    [InlineData("1 0 0 0 forceeffect spark", true)]
    [InlineData("1 0 0 0 forceeffect spark kill", false)]
    [InlineData("1 0 0 0 kill 2", false)]
    public void NoScriptOfAClientIsRun(string script, bool isShown)
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        peer.Send(new DebugCommandRequestPacket("evalSkillScript", script));
        peer.Ask("GetSrvTime");
        Assert.Equal(isShown ? "spark 1 0 0" : null, peer.Take<CommandPacket>(command => command.command == "forceeffect")?.all_args);
    }
}

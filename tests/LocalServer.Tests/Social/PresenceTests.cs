namespace LocalServer;

public sealed class PresenceTests : IDisposable
{
    readonly RunningServer running = new();
    readonly List<string> news = [];
    readonly int no;
    Peer peer;

    public PresenceTests()
    {
        Presence.Came += character => news.Add($"{character.Name} came");
        Presence.Left += character => news.Add($"{character.Name} left");
        peer = Peer.SignedIn(running);
        no = peer.Create("Rowan");
        peer.Enter(no);
    }

    Presence Presence => running.Server.Presence;

    public void Dispose()
    {
        peer.Dispose();
        running.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewsWaitForWhoeverIsOnTheWayToAnotherFieldOrLostTheLine(bool isBroken)
    {
        if (isBroken)
            peer.Dispose();
        else
            peer.Send(new ChannelChangeRequest());
        Until(() => running.Server.World.Find(no) is null);

        Assert.True(Presence.Notify(no, "notify_party_join", "Alder"));
        running.Server.Step(50);
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(no, channel: 2);

        Assert.Equal("notify_party_join Alder", peer.Wait<CommandPacket>(packet => packet.command == "syschatlog").all_args);
        running.Server.Step(100);
        Assert.Equal(["Rowan came"], news);
    }

    [Fact]
    public void WhoeverLogsOutIsGoneAtOnce()
    {
        peer.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.False(Presence.Notify(no, "notify_party_join", "Alder"));
        Assert.Equal(["Rowan came", "Rowan left"], news);
        Assert.Equal(no, running.Server.Characters.Find("rowan")?.No);
    }

    [Fact]
    public void WhoeverStaysAwayIsGoneAfterAMinute()
    {
        peer.Dispose();
        Until(() => running.Server.World.Find(no) is null);
        running.Server.Step(59);
        Assert.True(Presence.IsThere(no));
        running.Server.Step(2);
        Assert.False(Presence.IsThere(no));
        Assert.Equal(["Rowan came", "Rowan left"], news);
    }

    void Until(Func<bool> isSo) => running.Wait(() => isSo() ? "" : null, "what should happen");
}

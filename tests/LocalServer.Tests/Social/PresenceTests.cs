namespace LocalServer;

public sealed class PresenceTests : ServerTest
{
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

    Presence Presence => Server.Presence;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NewsWaitForWhoeverIsOnTheWayToAnotherFieldOrLostTheLine(bool isBroken)
    {
        if (isBroken)
            peer.Dispose();
        else
            peer.Send(new ChannelChangeRequest());
        Until(() => Server.World.Find(no) is null);

        Assert.True(Presence.Notify(no, "notify_party_join", "Alder"));
        Server.Step(50);
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(no, channel: 2);

        Assert.Equal("notify_party_join Alder", peer.Wait<CommandPacket>(packet => packet.command == "syschatlog").all_args);
        Server.Step(100);
        Assert.Equal(["Rowan came"], news);
    }

    [Fact]
    public void WhoeverLogsOutIsGoneAtOnce()
    {
        peer.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.False(Presence.Notify(no, "notify_party_join", "Alder"));
        Assert.Equal(["Rowan came", "Rowan left"], news);
        Assert.Equal(no, Server.Characters.Find("rowan")?.No);
    }

    [Fact]
    public void WhoeverStaysAwayIsGoneAfterAMinute()
    {
        peer.Dispose();
        Until(() => Server.World.Find(no) is null);
        Server.Step(59);
        Assert.True(Presence.IsThere(no));
        Server.Step(2);
        Assert.False(Presence.IsThere(no));
        Assert.Equal(["Rowan came", "Rowan left"], news);
    }

    void Until(Func<bool> isSo) => running.Wait(() => isSo() ? "" : null, "what should happen");
}

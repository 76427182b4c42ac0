namespace LocalServer;

public sealed class PresenceTests : ServerTest
{
    readonly List<string> _news = [];
    readonly int _no;
    Peer _peer;

    public PresenceTests()
    {
        Presence.Came += character => _news.Add($"{character.Name} came");
        Presence.Left += character => _news.Add($"{character.Name} left");
        _peer = Peer.SignedIn(running);
        _no = _peer.Create("Rowan");
        _peer.Enter(_no);
    }

    Presence Presence => Server.Presence;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NotificationsWaitDuringMapChangeOrDisconnection(bool isBroken)
    {
        if (isBroken)
            _peer.Dispose();
        else
            _peer.Send(new ChannelChangeRequest());
        Until(() => Server.World.Find(_no) is null);

        Assert.True(Presence.Notify(_no, "notify_party_join", "Alder"));
        Server.Step(50);
        _peer.Dispose();
        _peer = Peer.SignedIn(running, _peer.Account);
        _peer.Enter(_no, channel: 2);

        Assert.Equal("notify_party_join Alder", _peer.Wait<CommandPacket>(packet => packet.command == "syschatlog").all_args);
        Server.Step(100);
        Assert.Equal(["Rowan came"], _news);
    }

    [Fact]
    public void LogoutTakesPlayerOfflineImmediately()
    {
        _peer.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.False(Presence.Notify(_no, "notify_party_join", "Alder"));
        Assert.Equal(["Rowan came", "Rowan left"], _news);
        Assert.Equal(_no, Server.Characters.Find("rowan")?.No);
    }

    [Fact]
    public void DisconnectedPlayerIsOfflineAfterOneMinute()
    {
        _peer.Dispose();
        Until(() => Server.World.Find(_no) is null);
        Server.Step(59);
        Assert.True(Presence.IsThere(_no));
        Server.Step(2);
        Assert.False(Presence.IsThere(_no));
        Assert.Equal(["Rowan came", "Rowan left"], _news);
    }

    void Until(Func<bool> isSo) => running.Wait(() => isSo() ? "" : null, "what should happen");
}

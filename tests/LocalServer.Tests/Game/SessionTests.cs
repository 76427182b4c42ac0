using System.Net.Sockets;
using System.Runtime.CompilerServices;

namespace LocalServer;

public sealed class SessionTests : ServerTest
{
    // The longest texts that players can write have 1024 letters.
    [Theory]
    [InlineData(1024, false)]
    [InlineData(20_000, true)]
    public void RequestWithHugeTextIsRefused(int letters, bool isRefused)
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        peer.Send(new ChatGroupListRequest(new('ガ', letters)));
        Assert.Equal(isRefused, peer.Wait<ResponsePacket>(reply => reply is ChatGroupListResponsePacket or ErrorResponsePacket) is ErrorResponsePacket);
    }

    [Fact]
    public void RequestsWaitUntilClientHasTakenEarlierReplies()
    {
        const int requests = 10;
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        // All sets together are a reply of more than a megabyte.
        var set = new PacketShortcut.GroupInfo { pageS = [new() { dataS = new PacketShortcut.ShortcutData[1000] }] };
        for (set.group_set_no = 1; set.group_set_no <= 100; set.group_set_no++)
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, peer.Ask<ShortcutGroupUpdateRsponsePacket>(new ShortcutGroupUpdateRequestPacket(set)).result);

        var before = Server.Requests.Count;
        for (var i = 0; i < requests; i++)
            peer.Send(new ShortcutAllGroupInfoRequestPacket());
        running.Wait(() => Server.Requests.Count > before ? peer : null, "anything");
        Assert.Equal(before + 1, Server.Requests.Count);
        for (var i = 0; i < requests; i++)
            Assert.Equal(100, peer.Wait<ShortcutAllGroupInfoRsponsePacket>().groupS!.Length);
    }

    // Otherwise each character would keep the buffers of its last connection.
    [Fact]
    public void EndedSessionDoesNotKeepItsConnectionInMemory()
    {
        var (session, connection) = Begin();
        session.End();
        GC.Collect();
        Assert.False(connection.IsAlive);
        Assert.True(session.IsOver);

        // In a method of its own, so that no local variable keeps the connection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        (Session, WeakReference) Begin()
        {
            var connection = new ClientConnection(new(SocketType.Stream, ProtocolType.Tcp));
            return (new(Server, connection), new(connection));
        }
    }

    [Fact]
    public void ClientCannotSwitchAccountsOnOneConnection()
    {
        using var peer = Peer.SignedIn(running);
        var (id, token, _) = running.SignIn();
        var refusal = peer.Ask<AuthResponse>(new AuthRequest { _unique_id = id, _token = token, _app_version = Device.Version.Split('+')[0] });
        Assert.Equal(AuthResponse.RESULT_INVTOKEN, refusal.inResult);
        Assert.Equal(16, peer.Authenticate().inResult);
    }
}

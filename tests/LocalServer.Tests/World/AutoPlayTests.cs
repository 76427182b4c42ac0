namespace LocalServer;

public sealed class AutoPlayTests : ServerTest
{
    [Fact]
    public void OtherPlayersSeeWhoUsesAutoPlay()
    {
        using var hunter = Peer.SignedIn(running);
        using var other = Peer.SignedIn(running);
        var no = hunter.Create("Rowan");
        hunter.Enter(no, channel: 1);
        other.Enter(other.Create("Linden"), channel: 1);
        hunter.Wait<MoveLightResponsePacket>();

        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, Tell(3));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Tell(2));
        Assert.Equal(2, other.Wait<AutoHuntStatusNotice>().autohunt_status);

        other.Dispose();
        using var late = Peer.SignedIn(running, other.Account);
        late.Enter(channel: 1);
        late.Wait<MoveLightResponsePacket>();
        Assert.Equal(2, late.Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(hunter.Entry.inSeatNumber), info => info.inPlayerNo == no).autorun_status);

        ServerApiResult Tell(int state) => hunter.Ask<AutoHuntChageStatusResponse>(new AutoHuntChangeStatusRequest(state)).result;
    }
}

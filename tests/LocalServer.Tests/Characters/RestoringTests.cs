using static ServerApiResult;

namespace LocalServer;

public sealed class RestoringTests : TownTest
{
    const int Kite = 101010103;

    [Fact]
    public void AKiteLeadsADeletedCharacterBack()
    {
        var wren = Peer.Create("Wren");
        Assert.Equal(PacketResult.PACKET_RES_OK, Delete(wren));
        Assert.Equal((wren, "Wren"), Deleted().Select(character => (character.number, character.name)).Single());

        var kites = Give(Kite, 2);
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, CallBack(wren, Give(Tea, 1)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, CallBack(Player.Character.No, kites));
        var other = Peer.Create("Wren");
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, CallBack(wren, kites));
        Delete(other);
        Assert.Equal(2, Count(Kite));

        Assert.Equal(GAMEAPIRESULT_OK, CallBack(wren, kites));
        Assert.Equal(1, Count(Kite));
        Assert.Equal(other, Deleted().Single().number);
        Assert.Contains(Peer.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!, character => character.inCharaNo == wren);
    }

    PacketResult Delete(int no) => Peer.Ask<CharaDelResponse>(new CharaDelRequest(no)).result;
    DeleteChrListResponse.DeleteCharacterInfo[] Deleted() => Peer.Ask<DeleteChrListResponse>(new DeleteChrListRequest()).characterInfo!;
    ServerApiResult CallBack(int no, long item) => Peer.Ask<DeleteChrResurrectionResponse>(new DeleteChrResurrectionRequest(no, item)).result;
}

using static ServerApiResult;

namespace LocalServer;

public sealed class IdentityTests : ServerTest
{
    const int Ribbon = 101010101, Mirror = 101010102, Tea = 1010027;

    readonly Peer _peer;

    public IdentityTests() : base(isGame: true)
    {
        _peer = Peer.SignedIn(running);
        _peer.Create("Wren");
        _peer.Enter(_peer.Create("Rowan"), channel: 1);
    }

    Player Player => Server.World.Players.Single(player => player.Character.Name != "Fern");

    [Fact]
    public void RenamingCharacterNeedsItemAndThirtyDaysBetweenChanges()
    {
        var ribbon = Give(Ribbon);
        Player.Bag.Carry(Player.Bag.Find(ribbon)!, 1, InventoryType.GARAGE);
        Assert.Equal(GAMEAPIRESULT_CHANGENAME_DUPLICATE_NAME, Rename("wren", ribbon));
        Assert.Equal(GAMEAPIRESULT_CHANGENAME_SAME_NAME, Rename("Rowan", ribbon));
        Assert.Equal(GAMEAPIRESULT_CHANGENAME_INVALID_NAME, Rename("<b>", ribbon));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, Rename("Briar", Give(Tea)));
        Assert.Equal(GAMEAPIRESULT_OK, Rename("Briar", ribbon));
        Assert.Null(Server.Items.Find(Player.Character, ribbon));

        Assert.Equal(GAMEAPIRESULT_CHANGENAME_TIME_NOT_YET, Rename("Moss", Give(Ribbon)));
        running.Now += TimeSpan.FromDays(29);
        Assert.Equal((GAMEAPIRESULT_CHANGENAME_TIME_NOT_YET, 86400), Ask());
        running.Now += TimeSpan.FromDays(1);
        Assert.Equal((GAMEAPIRESULT_OK, 0), Ask());
        var change = Assert.Single(_peer.Ask<ChangeNameGetHistoryResponse>(new ChangeNameGetHistoryRequest(Player.Character.No)).name_histroy!);
        Assert.Equal(("Rowan", "Briar"), (change.old_name, change.new_name));
    }

    [Fact]
    public void GenderChangeItemChangesGenderOnlyOnce()
    {
        var mirror = Give(Mirror);
        var before = Player.Character.Sex;
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Fern"), channel: 1);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == _peer.Entry.inSeatNumber);
        var body = _peer.Ask<ChrGenderChangeResponse>(new ChrGenderChangeRequestPacket(mirror));
        Assert.Equal((GAMEAPIRESULT_OK, 1 - before), (body.result, body.gender));
        Assert.Equal(GAMEAPIRESULT_NO_SUCH_ITEMSTACK, _peer.Ask<ChrGenderChangeResponse>(new ChrGenderChangeRequestPacket(mirror)).result);
        Assert.Equal(1 - before, Player.Character.Sex);
        // When a character changes its body, the clients of players nearby see it leave and then enter again.
        other.Wait<MobfieldOutResponse>(gone => gone.seatId == _peer.Entry.inSeatNumber);
    }

    ServerApiResult Rename(string name, long item) => _peer.Ask<ChangeNameByItemResponse>(new ChangeNameByItemRequest(item, name)).result;

    (ServerApiResult, int) Ask()
    {
        var reply = _peer.Ask<CanChangeNameResponse>(new CanChangeNameRequest());
        return (reply.result, reply.rest_sec);
    }

    long Give(int no) => Server.Items.Add(new() { Owner = Player.Character.No, Place = (int)InventoryType.BAG, No = no }).Uid;
}

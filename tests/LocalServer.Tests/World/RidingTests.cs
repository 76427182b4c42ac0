namespace LocalServer;

public sealed class RidingTests : ServerTest
{
    [Fact]
    public void MountNeedsWornItemAndIsVisibleToOthers()
    {
        using var rider = Peer.SignedIn(running);
        using var other = Peer.SignedIn(running);
        var no = rider.Create("Rowan");
        rider.Enter(no, channel: 1);
        other.Enter(other.Create("Linden"), channel: 1);
        rider.Wait<MoveLightResponsePacket>();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, Mount());

        var player = Server.World.Players.Single(player => player.Character.No == no);
        var kind = Server.Tables.itemData.Find(TestContent.Bell)!;
        kind.equipJobIds = [player.Character.Job];
        player.Bag.Add(kind, 1);
        var bell = Server.Items.In((int)InventoryType.BAG, player.Character).Single(item => item.No == TestContent.Bell);
        rider.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(bell.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Assert.Equal(bell.Uid, rider.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).inEquipItemList[(int)EquipListResponsePacket.EquipParts.MOUNT]);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Mount());
        Assert.Equal((no, TestContent.Bell), (other.Wait<MountStartResponsePacket>() is var seen ? seen.characterNo : 0, seen.mountId));
        rider.Send(new MountEndRequestPacket());
        Assert.Equal(no, other.Wait<MountEndResponsePacket>().characterNo);

        // Players who come later see the mount as well.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Mount());
        other.Dispose();
        using var late = Peer.SignedIn(running, other.Account);
        late.Enter(channel: 1);
        late.Wait<MoveLightResponsePacket>();
        Assert.Equal(TestContent.Bell, late.Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(rider.Entry.inSeatNumber), info => info.inPlayerNo == no).mount_id);

        // The character is still riding after a new login, until it enters a map on which mounts are forbidden.
        Assert.Equal(TestContent.Bell, ArriveRiding());
        Server.World.Players.Single(player => player.Character.No == no).Character.Field = TestContent.Meadow;
        Assert.Equal(0, ArriveRiding());

        // The ride ends when the player takes off the item that summons the mount.
        player = Server.World.Players.Single(player => player.Character.No == no);
        player.Mount(TestContent.Bell);
        Equipping.TakeOff(player.Character, bell.Uid);
        Equipping.Show(player);
        Assert.Equal(0, player.Character.Mount);

        ServerApiResult Mount() => rider.Ask<MountStartResponsePacket>(new MountStartRequestPacket(TestContent.Bell)).result;

        int ArriveRiding()
        {
            using var arrived = Peer.SignedIn(running, rider.Account);
            arrived.Enter(channel: 1);
            return arrived.Ask<ChrInfoResponsePacket>(new ChrInfoRequestPacket(arrived.Entry.inSeatNumber), info => info.inPlayerNo == no).mount_id;
        }
    }
}

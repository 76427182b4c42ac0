using System.Text.Json;
using static ServerApiResult;

namespace LocalServer;

public sealed class GrownItemTests : TownTest
{
    const int Tidecutter = 2010012;

    [Fact]
    public void UpgradedItemKeepsItsValuesThroughSaleStorageAndCrash()
    {
        var blade = Give(Tidecutter, 1);
        Become(blade, item =>
        {
            item.Level = 4;
            item.Exp = 12;
            item.Arousals = 1;
            item.RefineLevel = 2;
            item.Race = 3;
            item.LiftedFor = Player.Character.No;
            item.Slots = [null, new(Tea, 77, 5, 6)];
            item.Options = [new(InventoryListResponsePacket.RandomStatusType.STATUS_TYPE_STR, 9)];
        });
        var before = Kept();
        var suli = Peer.SignedIn(running);
        suli.Enter(suli.Create("Suli"), channel: 1);
        Assert.Equal(PacketResult.PACKET_RES_OK, PutOn());
        var seen = Seen();
        Assert.True(Player.Character.Worn.Remove(EquipListResponsePacket.EquipParts.Right));
        Player.ShowStatus();
        Assert.NotEqual(seen, Seen());
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<SelResponsePacket>(new SelRequestPacket(blade, 1)).result);
        Assert.Equal(PacketResult.PACKET_RES_NG, PutOn());
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ItemSellHistoryBuybackResponsePacket>(new ItemSellHistoryBuybackRequest((int)blade, blade, Tidecutter)).result);
        Assert.Equal([1, 1], new[] { -1, 1 }.Select(count =>
            Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(blade, count, InventoryType.GARAGE, InventoryType.BAG)).toItemInfo.itemCount));
        Crash();
        Assert.Equal(before, Kept());
        suli.Dispose();
        suli = Peer.SignedIn(running, suli.Account);
        suli.Enter();

        var strength = Player.Status.inRevisionSTR;
        Assert.Equal(PacketResult.PACKET_RES_OK, PutOn());
        // The item gives nine points of strength because of its option, and one point because it is awakened.
        Assert.Equal(strength + 10, Player.Status.inRevisionSTR);
        var record = Peer.Ask<InventoryListByPageVer2ResponsePacket>(new InventoryListByPageVer2Request(InventoryType.BAG, 0))
            .dataS.First(item => item.itemUniqueNo == blade);
        Assert.Equal((4, 12, 1, 2, 3), (record.upgrade_count, record.exp, record.arousalCount, record.refineData.refineLevel, record.monster_type));
        Assert.Equal((4, 12), Peer.Ask<ItemInfoWeaponResponsePacket>(new ItemInfoRequestPacket(blade)) is var info ? (info.inUpgradeCount, info.exp) : default);

        // Other players still see the same gear.
        Assert.Equal(seen, Seen());
        suli.Dispose();

        (int, float, int) Seen()
        {
            var profile = suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(Player.Character.No)).info;
            var looks = suli.Ask<CharacterLooksInfoResponsePacket>(new CharacterLooksInfoRequestPacket(Player.Character.No));
            return (profile.inspection_index, profile.equipRank, looks.equip_right_weapon_no);
        }

        string Kept() => JsonSerializer.Serialize(Server.Items.Find(Player.Character, blade), new JsonSerializerOptions { IncludeFields = true });
        PacketResult PutOn() => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(blade, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult;
    }
}

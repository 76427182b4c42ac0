/*
 * Checks what a new character owns and wears, and that shortcut settings are stored for a
 * character. Each test signs in its own peer, creates a character and enters with it before asking
 * about belongings, then compares the server's replies with each other and with the expected
 * items.
 */
namespace LocalServer;

public sealed class BelongingsTests : ServerTest
{
    [Fact]
    public void NewCharacterStartsWithItemsAndWearsWeapon()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        var bag = peer.Ask<InventoryListByPageResponsePacket>(new InventoryListByPageRequest(InventoryType.BAG, 0));
        Assert.Equal([TestContent.Sword, TestContent.Apple], bag.dataS.Select(item => item.itemNo));
        // Page index 0 of 1: the starting items fit on a single page.
        Assert.Equal((0, 1), (bag.splitIdx, bag.maxSplit));
        var worn = peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).inEquipItemList;
        // The equipment list refers to the weapon by its unique number, so the worn sword is the
        // very item listed in the bag, not a second copy.
        Assert.Equal(bag.dataS[0].itemUniqueNo, worn[(int)EquipListResponsePacket.EquipParts.Right]);
        Assert.Empty(peer.Ask<GarageListByPageResponsePacket>(new GarageListByPageRequest(InventoryType.GARAGE, 0)).dataS);
        Assert.Equal(bag.dataS[0].itemUniqueNo, peer.Ask<ItemInfoWeaponResponsePacket>(new ItemInfoRequestPacket(bag.dataS[0].itemUniqueNo)).inUniqueNo);
        // An unknown unique number is answered with a different packet type that echoes the
        // number.
        Assert.Equal(-1, peer.Ask<ItemInfoUnkownResponsePacket>(new ItemInfoRequestPacket(-1)).inUniqueNo);

        peer.Send(new ChrListRequestPacket());
        // The character list shows the weapon by item number, unlike the equipment list.
        Assert.Equal(TestContent.Sword, peer.Wait<ChrAvatar2ResponsePacket>().inRightweapon_no);
    }

    [Fact]
    public void ShortcutBarIsSavedPerCharacter()
    {
        using var peer = Peer.SignedIn(running);
        var no = peer.Create("Rowan");
        peer.Enter(no);
        // Nothing has been saved yet, so the request fails instead of returning an empty group.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, Ask().result);
        var set = new PacketShortcut.GroupInfo
        {
            group_set_no = 1, group_set_name = "Mine",
            pageS = [new() { page_no = 1, dataS = [new() { type = (ShortcutKind)1, anything_no = 5 }] }],
        };
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Save(set));
        // Both oversized variants are copies made by with, so set itself stays valid. The final
        // check proves that neither refused save replaced the stored group.
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER, Save(set with { group_set_name = new('a', 200) }));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER, Save(set with { pageS = new PacketShortcut.PageInfo[8000] }));
        Assert.Equal(("Mine", 5), (Ask().info.group_set_name, Ask().info.pageS![0].dataS![0].anything_no));

        ServerApiResult Save(PacketShortcut.GroupInfo changed) =>
            peer.Ask<ShortcutGroupUpdateRsponsePacket>(new ShortcutGroupUpdateRequestPacket(changed)).result;

        ShortcutGroupInfoRsponsePacket Ask() => peer.Ask<ShortcutGroupInfoRsponsePacket>(new ShortcutGroupInfoRequestPacket(no, 1), reply => reply.character_no == no);
    }
}

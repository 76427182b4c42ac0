/*
 * Checks opening weapon slots, setting in, feeding and removing beads, and lifting an item's level
 * requirement. Small helpers send one request each and hand back the result code, while the tests
 * compare item counts and the character's status around them. A slot has to be opened before a
 * bead fits, and removal needs both the bead's number and a tool. Most steps build on the state
 * left by the step before, so their order matters.
 */
using static ServerApiResult;

namespace LocalServer;

public sealed class SlotTests : TownTest
{
    const int Eyelet = 4041011, RiftStone = 4030021, Hum = 4041031, Awl = 1041011;
    const int Pearl = 1042011, Button = 1042031, KiteBead = 1042051, SleepingBell = 1042101;
    const int Tidecutter = 2010012;

    int Attack => Player.Status.inAtkToMob;

    [Fact]
    public void BeadInWeaponSlotRaisesAttackUntilRemoved()
    {
        var blade = ItemOf(Blade);
        var attack = Attack;
        Give(Pearl, 2);
        // No slot has been opened yet, and the server reports that with the same code as an
        // occupied slot.
        Assert.Equal(GAMEAPIRESULT_ITEM_SLOT_FULL, SetIn(blade, Pearl));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Open(blade, Eyelet));
        Give(Eyelet, 3);
        Assert.Equal(GAMEAPIRESULT_OK, Open(blade, Eyelet));
        Assert.Equal(GAMEAPIRESULT_ITEM_SLOT_FULL, Open(blade, Eyelet));
        Assert.Equal(GAMEAPIRESULT_OK, SetIn(blade, Pearl));
        // One of 2 pearls is in the blade. One of 3 Eyelets opened the slot, and the refused
        // second opening took none.
        Assert.Equal((attack + 4, 1, 2), (Attack, Count(Pearl), Count(Eyelet)));
        Crash();
        Assert.Equal(attack + 4, Attack);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(blade, Pearl, Eyelet));
        // Removal costs another Eyelet, 2 - 1 = 1, and gives the pearl back.
        Assert.Equal((attack, 2, 1), (Attack, Count(Pearl), Count(Eyelet)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, TakeOut(blade, Pearl, Eyelet));
    }

    [Fact]
    public void RefusedWeaponSlotChangesConsumeNoItems()
    {
        var blade = ItemOf(Blade);
        var coat = Give(Tidecutter, 1);
        Give(Eyelet, 9);
        Give(Awl, 1);
        Give(Button, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Open(blade, Wool));
        Assert.Equal(GAMEAPIRESULT_OK, Open(blade, Awl));
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, SetIn(blade, Button));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, SetIn(blade, Pearl));
        // The client asks to insert a pearl, but sends the ID of a button. The server must refuse that.
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, SetIn(blade, Pearl, ItemOf(Button)));
        Give(Pearl, 1);
        SetIn(blade, Pearl);
        // The bag is filled only now, because setting in the pearl took it out of the bag. The
        // removed pearl then finds no place.
        FillBag();
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, TakeOut(blade, Pearl, Eyelet));
        Assert.Equal((9, 0, 1, 0), (Count(Eyelet), Count(Pearl), Count(Button), Count(Awl)));
        // The bag is still full, yet the answer concerns the tool, so the tool is checked before
        // the free space.
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, TakeOut(blade, Pearl, Button));
        Assert.Equal(Pearl, Item(blade).Slots[0]!.No);
        // The Tidecutter's ID plus 1000 serves as an ID that matches no item.
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Open(coat + 1000, Eyelet));
    }

    [Fact]
    public void BeadUpgradedInWeaponKeepsLevelWhenRemoved()
    {
        var blade = ItemOf(Blade);
        var bell = Give(SleepingBell, 1);
        var hum = Give(Hum, 40);
        Give(Eyelet, 5);
        Open(blade, Eyelet);
        // Each Hum gives 20, so 2 give 40 here and 10 give 200 below.
        Assert.Equal((GAMEAPIRESULT_OK, 40), Feed(bell, 0, (hum, 2)));
        Assert.Equal(GAMEAPIRESULT_OK, SetIn(blade, SleepingBell, bell));
        Assert.Equal(0, Count(SleepingBell));
        var attack = Attack;
        Assert.Equal((GAMEAPIRESULT_OK, 200), Feed(bell, blade, (hum, 10)));
        Assert.True(Attack > attack);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Feed(bell, blade, (ItemOf(Eyelet), 1)).result);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(blade, SleepingBell, Eyelet, bell));
        // Of the 40 + 200 = 240 gained, 120 went into reaching level 2 and 120 remain. Both
        // feedings count, whether the bead was loose or in the weapon.
        Assert.Equal((2, 120L, (int)InventoryType.BAG), (Item(bell).OrbLevel, Item(bell).OrbExp, Item(bell).Place));
        Become(bell, orb => orb.OrbLevel = 10);
        Assert.Equal(GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT, Feed(bell, 0, (hum, 1)).result);
        // 40 - 2 - 10 = 28, so the refused feeding at level 10 took nothing.
        Assert.Equal(28, Count(Hum));
    }

    [Fact]
    public void DuplicateOfUniqueBeadGivesNoSecondBonus()
    {
        var blade = Give(Tidecutter, 1);
        var dexterity = Player.Status.inRevisionDEX;
        // Setting LiftedFor to this character's number replaces the use of a RiftStone, so that
        // the Tidecutter can be worn despite the low level.
        Become(blade, item => (item.OpenSlots, item.LiftedFor) = (2, Player.Character.No));
        Player.Character.Job = 2;
        Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(blade, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Give(KiteBead, 2);
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (SetIn(blade, KiteBead), SetIn(blade, KiteBead)));
        // Both beads are accepted, but dexterity is only 2 above the value read before the weapon
        // was put on.
        Assert.Equal(dexterity + 2, Player.Status.inRevisionDEX);
    }

    [Fact]
    public void RiftStoneRemovesItemLevelRequirementForOneCharacter()
    {
        var blade = Give(Tidecutter, 1);
        Player.Character.Job = 2;
        Assert.Equal(PacketResult.PACKET_RES_NG, Wear(blade));
        // This request answers with a number as text: 3 while the bag holds no stone, 16 on
        // success, 12 for the refusals below.
        Assert.Equal("3", Peer.Ask("ReleaseItemLv", blade, RiftStone));
        Give(RiftStone, 5);
        Assert.Equal("16", Peer.Ask("ReleaseItemLv", blade, RiftStone));
        // Lifting the requirement takes 2 of the 5 stones, and only then can the weapon be worn.
        Assert.Equal((3, PacketResult.PACKET_RES_OK), (Count(RiftStone), Wear(blade)));
        Assert.Equal("12", Peer.Ask("ReleaseItemLv", blade, RiftStone));
        Assert.Equal("12", Peer.Ask("ReleaseItemLv", ItemOf(Blade), RiftStone));
        // The stone, which removes an item's level requirement, is refused: a character with the job Blade cannot use an archer's bow at
        // any level.
        const int hornBow = 2010033;
        Assert.Equal("12", Peer.Ask("ReleaseItemLv", Give(hornBow, 1), RiftStone));
    }

    Item Item(long uid) => Server.Items.Find(Player.Character, uid)!;

    PacketResult Wear(long uid) => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult;

    ServerApiResult Open(long uid, int key) => Peer.Ask<WeaponSlotLockReleaseResponse>(new WeaponSlotLockReleaseRequest(uid, key)).result;

    /// <summary>
    /// With own left at 0, the bead is named by its number alone. A value in own picks one
    /// particular item, which must match that number.
    /// </summary>
    ServerApiResult SetIn(long uid, int bead, long own = 0) => Peer.Ask<WeaponSlotInstallingResponse>(new WeaponSlotInstallingRequest(uid, bead, 0, 0, own, 0)).result;

    /// <summary>
    /// Uses the same request as SetIn: a 0 as bead to insert, with the old bead and a tool filled
    /// in, makes it a removal.
    /// </summary>
    ServerApiResult TakeOut(long uid, int bead, int tool, long own = 0) =>
        Peer.Ask<WeaponSlotInstallingResponse>(new WeaponSlotInstallingRequest(uid, 0, bead, tool, 0, own)).result;

    (ServerApiResult result, int gained) Feed(long bead, long parent, (long uid, int count) cost)
    {
        // The parent is the ID of the weapon that holds the bead, or 0 for a loose bead. The
        // inventory is given as BAG in both cases.
        var reply = Peer.Ask<GrowSoulOrbBuildUpResponsePacket>(new GrowSoulOrbBuildUpRequestPacket(bead, InventoryType.BAG, parent, [new(cost.uid, cost.count)]));
        return (reply.result, reply.buildup_value);
    }
}

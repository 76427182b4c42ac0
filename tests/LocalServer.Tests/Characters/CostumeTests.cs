using AvatarGarage;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static PacketResult;
using static ServerApiResult;

namespace LocalServer;

public sealed class CostumeTests : TownTest
{
    const int Ears = 5110011, Crown = 5110031, Coat = 5120011, Trousers = 5130011, Tail = 5140021, Balloon = 5140041, Fleece = 5150011, Owl = 5150021, Robe = 5150041,
        Ladle = 5160011, Parasol = 5160021;

    [Fact]
    public void CostumeIsShownOverArmourAndSurvivesServerCrash()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Linden"), channel: 1);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == Peer.Entry.inSeatNumber);
        var coat = Give(Coat, 1);
        var tail = Give(Tail, 1);
        var power = Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inMaxHP;

        Assert.True(PutOn(coat));
        var seen = other.Wait<EquipReloadResponse>(worn => worn.seatId == Peer.Entry.inSeatNumber);
        Assert.Equal((Coat, false), (seen.avatarTopsItemNo, seen.TopsItemNo is 0 or Coat));
        Assert.True(PutOn(tail, EquipPoint.Accessory2));
        Assert.Equal([0, Tail], other.Wait<EquipReloadResponse>(worn => worn.seatId == Peer.Entry.inSeatNumber).avatarAccessoryItemNo[..2]);
        Assert.Equal(power, Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket()).inMaxHP);

        Crash();
        Assert.Equal([(AvatarParts.Top, coat), (AvatarParts.Accessory2, tail)], Worn());
        var look = Peer.Ask<CharacterLooksInfoResponsePacket>(new CharacterLooksInfoRequestPacket(Player.Character.No));
        Assert.Equal((Coat, Tail), (look.avatar_top_no, look.avatar_accessoryB_no));
        Assert.NotEqual(InventoryItemDumpResponsePacket.Result.OK,
            Peer.Ask<InventoryItemDumpResponsePacket>(new InventoryItemDumpRequestPacket(coat, 1, InventoryType.BAG)).result);
        Assert.True(TakeOff(coat));
        Assert.False(TakeOff(coat));
    }

    // Each row holds the costumes that are put on one after another, and those that are still worn at the end.
    [Theory]
    [InlineData(new[] { Ears, Coat, Trousers, Tail }, new[] { Ears, Coat, Trousers, Tail })]
    [InlineData(new[] { Ears, Coat, Trousers, Tail, Fleece }, new[] { Fleece, Tail })]
    [InlineData(new[] { Trousers, Owl, Tail }, new[] { Trousers, Owl, Tail })]
    [InlineData(new[] { Robe, Ears, Trousers }, new[] { Ears, Trousers })]
    [InlineData(new[] { Fleece, Owl }, new[] { Owl })]
    [InlineData(new[] { Tail, Balloon }, new[] { Tail, Balloon })]
    [InlineData(new[] { Ladle, Parasol }, new[] { Parasol })]
    public void CostumeReplacesOtherCostumesOnCoveredBodyParts(int[] wishes, int[] left)
    {
        Assert.All(wishes, no => Assert.True(PutOn(Give(no, 1))));
        Assert.Equal(left.Order(), Worn().Select(worn => Server.Items.Find(Player.Character, worn.uid)!.No).Order());
    }

    [Fact]
    public void EmptyThirdCostumeAccessorySlotRequiresPin()
    {
        const int pin = 6039003;
        var tail = Give(Tail, 1);
        var balloon = Give(Balloon, 1);
        Assert.False(PutOn(tail, EquipPoint.Accessory3));
        // Accessories in the third slot require a pin. Characters from older versions may wear one there without the pin.
        Player.Character.Costume[AvatarParts.Accessory3] = tail;
        Assert.True(PutOn(balloon, EquipPoint.Accessory3));
        Assert.True(TakeOff(balloon));
        Assert.False(PutOn(tail, EquipPoint.Accessory3));
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(Give(pin, 1), false, 0)).inResult);
        Assert.True(PutOn(tail, EquipPoint.Accessory3));
    }

    [Fact]
    public void RentalTicketLendsShopCostumesForLimitedTime()
    {
        const int ticket = 6039005;
        Assert.False(Borrow());
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(Give(ticket, 1), false, 0)).inResult);
        Assert.Contains(Peer.Ask<RentalAvatarDataListResponsePacket>(new RentalAvatarDataListRequestPacket()).avatarList!, costume => costume.item_no == Coat);
        Assert.True(Borrow());
        var coat = Assert.Single(Peer.Ask<CharacterEquipRentalAvatarListResponsePacket>(new CharacterEquipRentalAvatarListRequestPacket()).equipAvatarList!);
        Assert.Equal((Coat, coat.unique_id), (Shown(), Assert.Single(Worn()).uid));
        Assert.NotEqual(InventoryItemDumpResponsePacket.Result.OK,
            Peer.Ask<InventoryItemDumpResponsePacket>(new InventoryItemDumpRequestPacket(coat.unique_id, 1, InventoryType.BAG)).result);

        // A rented costume is returned when it is taken off. When the rental time is over, all rented costumes are returned.
        Assert.True(TakeOff(coat.unique_id));
        Assert.Null(Server.Items.Find(Player.Character, coat.unique_id));
        Assert.True(Borrow());
        running.Now += TimeSpan.FromHours(3);
        Assert.Equal(0, Shown());
        Peer.Wait<CommandPacket>(news => news.all_args == $"notify_lent_time_over {Coat}");
        Assert.Empty(Worn());

        bool Borrow() => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(0, EquipPoint.Auto, 0) { is_rental_avatar = true, rental_item_no = Coat }).inResult == PACKET_RES_OK;
        int Shown() => Peer.Ask<CharacterLooksInfoResponsePacket>(new CharacterLooksInfoRequestPacket(Player.Character.No)).avatar_top_no;
    }

    [Fact]
    public void SavedSetKeepsRentedCostumeUntilTicketExpires()
    {
        Player.Character.LentUntil = Server.Now.AddHours(1);
        var coat = Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(0, EquipPoint.Auto, 0) { is_rental_avatar = true, rental_item_no = Coat }).inUniqueNo;
        var costume = new long[(int)AvatarParts.Max];
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "", null, costume));
        costume[(int)AvatarParts.Top] = coat;
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(1, "", null, costume));
        foreach (var set in (int[])[2, 1])
            Assert.Empty(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(set, isAvatarOnly: true)).failList!);
        Assert.Equal([(AvatarParts.Top, coat)], Worn());
        Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2, isAvatarOnly: true));
        Assert.Empty(Peer.Ask<CharacterEquipRentalAvatarListResponsePacket>(new CharacterEquipRentalAvatarListRequestPacket()).equipAvatarList!);
        running.Now += TimeSpan.FromHours(2);
        Assert.NotEmpty(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(1, isAvatarOnly: true)).failList!);
    }

    [Fact]
    public void FullBagStillAllowsSwappingCostumesWithWardrobe()
    {
        var coat = Give(Coat, 1);
        var owl = Give(Owl, 1);
        var costume = new long[(int)AvatarParts.Max];
        costume[(int)AvatarParts.Top] = coat;
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(1, "", null, costume));
        Assert.Equal(GAMEAPIRESULT_OK, Put(coat));
        Assert.True(PutOn(owl));
        FillBag();
        Assert.Empty(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(1, isAvatarOnly: true)).failList!);
        Assert.Equal([(AvatarParts.Top, coat)], Worn());
        Assert.Equal((int)InventoryType.AVATAR_GARAGE, Server.Items.Find(Player.Character, owl)!.Place);
        // If the bag is full, a costume from the wardrobe can be put on only in exchange for one that is taken off.
        Assert.True(TakeOff(coat));
        FillBag();
        costume[(int)AvatarParts.Top] = owl;
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "", null, costume));
        Assert.Equal(EquipSetEquipFailInfo.EquipNgReason.NgReason_NoRoom,
            Assert.Single(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2, isAvatarOnly: true)).failList!).ngReason);
    }

    [Fact]
    public void CostumeWeaponsFillBothHandsUnlessOneIsTwoHanded()
    {
        Assert.True(PutOn(Give(Ladle, 1)));
        Player.Bag.Add(Server.Tables.itemData.Find(Ladle)!, 1);
        var second = In(InventoryType.BAG).Last(item => item.No == Ladle).Uid;
        Assert.True(PutOn(second, EquipPoint.LeftWeapon));
        Assert.Equal([AvatarParts.Right, AvatarParts.Left], Worn().Select(worn => worn.part));
        Assert.True(PutOn(Give(Parasol, 1)));
        Assert.Equal([AvatarParts.Right], Worn().Select(worn => worn.part));
        Assert.False(PutOn(second, EquipPoint.Accessory1));
    }

    [Fact]
    public void ExpiredCostumeIsRemovedFromCharacterAndWardrobe()
    {
        var crown = Give(Crown, 1);
        Assert.True(PutOn(crown));
        running.Now += TimeSpan.FromHours(1);
        Assert.Equal(0, Peer.Ask<CharacterLooksInfoResponsePacket>(new CharacterLooksInfoRequestPacket(Player.Character.No)).avatar_cap_no);
        Peer.Wait<CommandPacket>(news => news.all_args == $"notify_lent_time_over {Crown}");
        Assert.DoesNotContain(In(InventoryType.BAG), item => item.No == Crown);
        Assert.False(PutOn(crown));
        // The crown's time also runs out in the wardrobe.
        Assert.True(Player.Bag.Add(Server.Tables.itemData.Find(Crown)!, 1, InventoryType.AVATAR_GARAGE));
        Assert.Single(Peer.Ask<AvatarGarageGetInfoResponsePacket>(new AvatarGarageGetInfoRequestPacket()).garageItems!);
        running.Now += TimeSpan.FromHours(1);
        Assert.Empty(Peer.Ask<AvatarGarageGetInfoResponsePacket>(new AvatarGarageGetInfoRequestPacket()).garageItems!);
    }

    [Fact]
    public void EquipmentSetPutsOnArmourAndCostumeSeparately()
    {
        var blade = Give(Blade, 1);
        var coat = Give(Coat, 1);
        var owl = Give(Owl, 1);
        var equipment = new long[(int)EquipParts.Max];
        var costume = new long[(int)AvatarParts.Max];
        equipment[(int)EquipParts.Right] = blade;
        costume[(int)AvatarParts.Top] = coat;
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(1, "Feast", equipment, costume));
        Assert.True(PutOn(owl));
        Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(1, isEquipOnly: true));
        Assert.Equal([(AvatarParts.Top, owl)], Worn());
        TakeOff(blade);
        // The set's costume is in the wardrobe, because it is not worn. Putting on the set takes the costume out of the wardrobe.
        Assert.Equal(GAMEAPIRESULT_OK, Put(coat));
        Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(1, isAvatarOnly: true));
        Assert.Equal([(AvatarParts.Top, coat)], Worn());
        Assert.DoesNotContain(blade, Player.Character.Worn.Values);
    }

    [Fact]
    public void GenderChangeTakesOffCostumesThatNoLongerFit()
    {
        var coat = Give(Coat, 1);
        var mirror = Give(101010102, 1);
        var kind = Server.Tables.itemData.Find(Coat)!;
        kind.gender = (ItemElement.EquipGender)(2 - Player.Character.Sex);
        Assert.False(PutOn(coat));
        kind.gender = (ItemElement.EquipGender)(Player.Character.Sex + 1);
        Assert.True(PutOn(coat));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ChrGenderChangeResponse>(new ChrGenderChangeRequestPacket(mirror)).result);
        Assert.Empty(Worn());
    }

    [Fact]
    public void WardrobeMovesAllRequestedCostumesOrNone()
    {
        var coat = Give(Coat, 1);
        var ears = Give(Ears, 1);
        var blade = Give(Blade, 1);
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Put(coat, blade));
        Assert.True(PutOn(ears));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Put(coat, ears));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Put(coat, coat));
        Assert.Equal(0, Count(Coat, InventoryType.AVATAR_GARAGE));
        TakeOff(ears);
        Assert.Equal(GAMEAPIRESULT_OK, Put(coat, ears));
        var stored = Peer.Ask<AvatarGarageGetInfoResponsePacket>(new AvatarGarageGetInfoRequestPacket()).garageItems!;
        Assert.Equal([coat, ears], stored.Select(item => item.itemUniqueNo));
        // Costumes with a time limit run out by their owner's local clock.
        Assert.All(stored, item => Assert.Equal(DateTimeKind.Local, item.getDate.Kind));
        Assert.False(PutOn(coat));

        FillBag();
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Take(InventoryType.BAG, coat, ears));
        Assert.Equal(GAMEAPIRESULT_OK, Take(InventoryType.GARAGE, coat));
        Assert.Equal((1, 1), (Count(Coat, InventoryType.GARAGE), Count(Ears, InventoryType.AVATAR_GARAGE)));
        Assert.Equal(GAMEAPIRESULT_ITEM_NOTFOUND_UID, Take(InventoryType.GARAGE, coat));
    }

    ServerApiResult Put(params long[] uids) => Peer.Ask<AvatarGaragePutItemResponsePacket>(new AvatarGaragePutItemRequestPacket(InventoryType.BAG, Single(uids))).result;

    ServerApiResult Take(InventoryType place, params long[] uids) =>
        Peer.Ask<AvatarGarageTakeOutItemResponsePacket>(new AvatarGarageTakeOutItemRequestPacket(place, Single(uids))).result;

    static AvatarInventoryRequestInfo[] Single(long[] uids) => [.. uids.Select(uid => new AvatarInventoryRequestInfo { item_uid = uid, move_count = 1 })];

    IEnumerable<(AvatarParts part, long uid)> Worn() => Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).avatarItemList
        .Select((uid, part) => ((AvatarParts)part, uid)).Where(worn => worn.uid != 0);

    bool PutOn(long uid, EquipPoint point = EquipPoint.Auto) => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, point, 0)).inResult == PACKET_RES_OK;

    bool TakeOff(long uid) => Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(uid, 0)).inResult == PACKET_RES_OK;
}

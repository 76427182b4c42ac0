/*
 * Checks wearing and taking off equipment through EquipData, and the choice of items by META. The
 * constructor prepares the item table, the worn equipment and the server's answers, and then loads
 * the current set, so that each test starts with a blade, a ring and a jewel worn. PutOn and
 * TakeOff run their coroutines to the end and return the server's result. Tests then compare three
 * views: the current set, the last equipment list and the requests received. The recommendation
 * tests mostly pass their own items with chosen attack values instead of using the loaded
 * inventory.
 */
using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static GELM.IntegrateEquip.EquipPart;
using static ItemElement;
using static PacketResult;
using static ServerApiResult;

public sealed class EquipDataTests : ItemTest
{
    const int Blade = 1, GreatBlade = 2, Shield = 3, Cap = 4, Gown = 5, Ring = 6, Jewel = 7, Dagger = 8;
    /// <summary>
    /// These are unique numbers of owned items, while the constants above are item numbers. Spare
    /// and OldBlade are two copies of the same Blade.
    /// </summary>
    const long OldBlade = 101, Spare = 102, Great = 103, Round = 104, Costume = 105, Ring1 = 106, Ring2 = 107, Glow = 108, Guard = 109;

    readonly FakeServer _server;
    readonly EquipListResponsePacket _worn = new() { equipAccessoryCapacity = 2, crystalCaseCapacity = 59 };
    readonly EquipData _data;
    /// <summary>
    /// The answers below read this field when a request arrives, so a test can change it between
    /// two calls.
    /// </summary>
    PacketResult _answer = PACKET_RES_OK;

    public EquipDataTests()
    {
        _server = new();
        SetConstants(["CrystalCaseLimitExtendMax", "60"]);
        SetItems(
            new() { itemNo = Blade, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, dualEquip = true },
            new() { itemNo = GreatBlade, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.TWO_HAND_SWORD },
            new() { itemNo = Shield, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.SHIELD },
            new() { itemNo = Cap, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.HEAD },
            new() { itemNo = Gown, itemKind = NewItemKind.AVATAR_ARMOR, itemsubKind = NewItemSubKind.COMPOSITE_HEAD_TOP_UNDER },
            new() { itemNo = Ring, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.FEATURE_RING, generalValue1 = 3 },
            new() { itemNo = Jewel, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.JEWEL, generalValue1 = 1 },
            new() { itemNo = Dagger, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SHORT_SWORD, dualEquip = true });
        // An empty job list would keep these items from being offered. Cap is left without a job,
        // which is why the head slot has no candidates.
        foreach (var item in (int[])[Blade, GreatBlade, Shield, Ring, Jewel, Dagger])
            Tables.itemData.Find(item)!.equipJobIds = [0];
        new SceneObject("MyPlayer").Add<PlayerController>();
        // The server's list is indexed by EquipParts, a different enum from the EquipPart that the
        // tests pass to EquipData.
        _worn.inEquipItemList[(int)EquipParts.Right] = OldBlade;
        _worn.inEquipItemList[(int)EquipParts.JobRing1] = Ring1;
        _worn.inEquipItemList[(int)EquipParts.Jewel] = Glow;
        _server.Answer<EquipListRequestPacket>(_ => _worn)
            .Answer<EquipSetLoadRequest>(_ => new EquipSetLoadResponse())
            .Answer<PetListingRequest>(_ => new PetListingResponse())
            .Answer<CommonCaseInventoryLoadRequest>(_ => new CommonCaseInventoryLoadResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS =
            [
                Item(OldBlade, Blade), Item(Spare, Blade), Item(Great, GreatBlade), Item(Round, Shield), Item(200, Cap), Item(Costume, Gown),
                Item(Ring1, Ring), Item(Ring2, Ring), Item(Glow, Jewel),
            ] })
            .Answer<EquipPutOnRequestPacket>(request => new EquipPutOnResponsePacket { inResult = _answer, inUniqueNo = request.outUniqueNo })
            .Answer<EquipTakeOffRequestPacket>(request => new EquipTakeOffResponsePacket { inResult = _answer, inUniqueNo = request.outTakeoffParts });
        // Loading sends requests at once, so the answers must be in place before this point.
        _data = EquipData.Create();
        Run(_data.CurrentEquipSet());
    }

    static InventoryListResponsePacket.Bag Item(long uid, int no) => new() { itemUniqueNo = uid, itemNo = no, itemCount = 1 };

    void Run(System.Collections.IEnumerator steps)
    {
        var task = _data.StartTask(steps);
        // The limit of 60 steps turns a coroutine that hangs into a failed test. The error is
        // checked afterwards, because a coroutine that threw also counts as done.
        for (var i = 0; i < 60 && !task.IsDone; i++)
            GameLoop.Step();
        Assert.True(task.IsDone);
        Assert.Null(task.Error);
    }

    ServerApiResult PutOn(EquipPart part, long uid)
    {
        ServerApiResult result = default;
        // The result comes through a callback, and Run returns after the coroutine has ended, so
        // the value is set by then.
        Run(_data.PutOn(code => result = code, part, uid));
        return result;
    }

    ServerApiResult TakeOff(EquipPart part)
    {
        ServerApiResult result = default;
        Run(_data.TakeOff(code => result = code, part));
        return result;
    }

    [Fact]
    public void OnePieceCostumeOccupiesAndFreesAllItsSlots()
    {
        EquipPart[] places = [AvatarTop, AvatarHead, AvatarBottom];
        Assert.Equal(GAMEAPIRESULT_OK, PutOn(AvatarTop, Costume));
        Assert.Equal(EquipPoint.Auto, _server.Received.OfType<EquipPutOnRequestPacket>().Single().outEquipPoint);
        Assert.All(places, part => Assert.Equal(Costume, _data.GetUidInCurrentEquipSet(part)));
        Assert.Equal([Costume, Costume, Costume, 0], _data.equipListResponse!.avatarItemList[..4]);
        // The saved form names the costume once, in its first slot, while the server's list above
        // repeats it in all three.
        Assert.Equal([Costume, 0, 0, 0], META.ConvertToAvatarUids(_data.currentEquipSet!)[..4]);
        // Taking it off from one slot must free the other two as well.
        Assert.Equal(GAMEAPIRESULT_OK, TakeOff(AvatarTop));
        Assert.All(places, part => Assert.Equal(0, _data.GetUidInCurrentEquipSet(part)));
        Assert.Equal([0, 0, 0, 0], _data.equipListResponse.avatarItemList[..4]);
    }

    [Fact]
    public void ReplacedCostumeFreesAllItsSlots()
    {
        const int owl = 20, robe = 21;
        const long owlUid = 220, robeUid = 221;
        SetItems(
            new() { itemNo = owl, itemKind = NewItemKind.AVATAR_ARMOR, itemsubKind = NewItemSubKind.COMPOSITE_HEAD_TOP },
            new() { itemNo = robe, itemKind = NewItemKind.AVATAR_ARMOR, itemsubKind = NewItemSubKind.COMPOSITE_TOP_UNDER });
        // The server's inventory answer does not contain these two, so they are added to the
        // loaded list by hand.
        _data.inventoryInfoList!.AddRange([Item(owlUid, owl), Item(robeUid, robe)]);
        PutOn(AvatarBottom, robeUid);
        PutOn(AvatarHead, owlUid);
        // The two costumes share the top slot. The owl covers head and top, so it pushes out the
        // robe, and the bottom must become empty too instead of keeping half a robe.
        Assert.Equal((owlUid, owlUid, 0L), Places());
        PutOn(AvatarBottom, robeUid);
        Assert.Equal((0L, robeUid, robeUid), Places());
        // The server's list has another order than Places: top, bottom, head. The same state
        // therefore reads robe, robe, 0.
        Assert.Equal([robeUid, robeUid, 0, 0], _data.equipListResponse!.avatarItemList[..4]);

        (long, long, long) Places() =>
            (_data.GetUidInCurrentEquipSet(AvatarHead), _data.GetUidInCurrentEquipSet(AvatarTop), _data.GetUidInCurrentEquipSet(AvatarBottom));
    }

    [Fact]
    public void RentedOnePieceCostumeCanBeWornFromAnyOfItsSlots()
    {
        const int suit = 23;
        SetItems(new ItemElement { itemNo = suit, itemKind = NewItemKind.AVATAR_ARMOR, itemsubKind = NewItemSubKind.COMPOSITE_ALL });
        // A rented item is worn by its item number, as the player has no unique number for it. The
        // slot asked for is an accessory slot, and the request must still leave the place to the
        // server with Auto.
        Run(_data.WearLent(_ => { }, AvatarAccessory1, suit));
        Assert.Equal((suit, EquipPoint.Auto), _server.Received.OfType<EquipPutOnRequestPacket>().Select(request => (request.rental_item_no, request.outEquipPoint)).Single());
    }

    [Fact]
    public void RentedItemDisappearsWhenReplacedByOwnItem()
    {
        const int own = 22;
        const long ownUid = 222;
        // Apart from their numbers the two jewels differ in generalValue1 alone. The worn one,
        // with 1, must vanish from the inventory when replaced, and the own one must stay.
        SetItems(new ItemElement { itemNo = own, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.JEWEL },
            new ItemElement { itemNo = Jewel, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.JEWEL, generalValue1 = 1 });
        _data.inventoryInfoList!.Add(Item(ownUid, own));
        Assert.Equal(GAMEAPIRESULT_OK, PutOn(Orb, ownUid));
        Assert.Equal((0L, ownUid), (_data.GetInventoryInfoByUid(Glow).itemUniqueNo, _data.GetInventoryInfoByUid(ownUid).itemUniqueNo));
    }

    [Fact]
    public void CommonCaseStaysLoadedUntilLastWindowUsingItCloses()
    {
        // A second user loads the common case and is disposed at the end of this block. EquipData
        // still uses the case, so no unload request may follow.
        using (var other = new Equip.InventoryDataController(InventoryType.COMMON_CASE))
            Run(other.Load([InventoryType.COMMON_CASE]));
        // Lets the game run on for a moment, so that a wrong unload request would have time to
        // reach the server.
        Run(Wait());
        Assert.Empty(_server.Received.OfType<CommonCaseInventoryUnloadRequest>());
        // With the last user gone the unload must be sent, exactly once. The steps after this give
        // it time to go out.
        _data.Object.Destroy();
        GameLoop.Step();
        GameLoop.Step();
        Assert.Single(_server.Received.OfType<CommonCaseInventoryUnloadRequest>());

        static System.Collections.IEnumerator Wait()
        {
            yield return null;
        }
    }

    [Fact]
    public void RefusedEquipmentChangeKeepsPreviousEquipment()
    {
        _answer = PACKET_RES_NG;
        // The refusal must leave everything as it was, including the jewel, which is removed from
        // the inventory just after a successful take-off.
        Assert.Equal((GAMEAPIRESULT_FAIL, GAMEAPIRESULT_FAIL), (PutOn(RightWeapon, Spare), TakeOff(Orb)));
        Assert.Equal((OldBlade, Glow, Glow),
            (_data.GetUidInCurrentEquipSet(RightWeapon), _data.GetUidInCurrentEquipSet(Orb), _data.GetInventoryInfoByUid(Glow).itemUniqueNo));
        _answer = PACKET_RES_OK;
        Assert.Equal((GAMEAPIRESULT_OK, GAMEAPIRESULT_OK), (PutOn(RightWeapon, Spare), TakeOff(Orb)));
        // The same calls now succeed. The jewel is gone from the slot and from the inventory.
        Assert.Equal((Spare, 0L, 0L), (_data.GetUidInCurrentEquipSet(RightWeapon), _data.GetUidInCurrentEquipSet(Orb), _data.GetInventoryInfoByUid(Glow).itemUniqueNo));
        // The slot is already empty, so this fails without asking the server: the count stays at
        // the two requests sent before.
        Assert.Equal(GAMEAPIRESULT_FAIL, TakeOff(Orb));
        Assert.Equal(2, _server.Received.OfType<EquipTakeOffRequestPacket>().Count());
    }

    /// <summary>
    /// The right hand offers the blade it already holds, but the left hand does not offer it, nor
    /// the two-handed blade. The costume is offered for the bottom slot because it covers it.
    /// </summary>
    [Theory]
    [InlineData(RightWeapon, OldBlade, Spare, Great)]
    [InlineData(LeftWeapon, Spare, Round)]
    [InlineData(ArmorHead)]
    [InlineData(AvatarBottom, Costume)]
    [InlineData(JobRing1, Ring1, Ring2)]
    [InlineData(JobRing2)]
    public void EachEquipmentSlotOffersSuitableItems(EquipPart part, params long[] uids) =>
        Assert.Equal(uids, _data.EquipCandidateInfoList(_data.inventoryInfoList!, META.ToMeta(part).equipGroup, part)!.Select(item => item.itemUniqueNo));

    [Fact]
    public void RecommendedEquipmentMatchesLevelAndFitsTogether()
    {
        // The great blade now needs level 5, so it must be passed over although its attack of 50
        // is by far the highest.
        Tables.itemData.Find(GreatBlade)!.equipLv = 5;
        PlayerController.inst.playerNo = 7;
        var best = META.SearchRecommendEquip(
            [
                Item(OldBlade, Blade) with { atkToPlayer = 5 },
                Item(Spare, Blade) with { atkToPlayer = 9 },
                Item(Great, GreatBlade) with { atkToPlayer = 50 },
            ], EquipGroup.Armor);
        // The stronger blade goes to the right hand and the other to the left. A slot without a
        // suitable item gets 0.
        Assert.Equal((Spare, OldBlade, 0L), (best[RightWeapon], best[LeftWeapon], best[ArmorHead]));
        Assert.Equal([Ring1], META.SearchRecommendEquip(_data.inventoryInfoList!, EquipGroup.JobRing).Values);
    }

    [Fact]
    public void BestAccessoriesAreRecommendedForUnlockedSlotsOnly()
    {
        const int charm = 30;
        EquipPart[] open = [ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory5];
        // Halving the number gives pairs of equal level: 34 and 35 are both level 17. The odd one
        // of a pair has 1 more strength and wins the tie, so the order is 35, 34, 33, 32.
        SetItems([.. Enumerable.Range(charm, 6).Select(no => new ItemElement
            { itemNo = no, itemLv = (byte)(no / 2), adjustSTR = no % 2, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.ACCESSORY })]);
        foreach (var no in Enumerable.Range(charm, 6))
            Tables.itemData.Find(no)!.equipJobIds = [0];
        var best = META.SearchRecommendEquip([.. Enumerable.Range(charm, 6).Select(no => Item(no, no))], EquipGroup.Accessory1, open.Contains);
        // The fourth slot is closed, so the fourth best item goes to the fifth slot instead of
        // being lost.
        Assert.Equal(open.Zip([35L, 34, 33, 32]), best.Select(found => (found.Key, found.Value)));
    }

    [Fact]
    public void CaseOnlyItemsAreNotRecommendedAsEquipment()
    {
        const int ring = 30, charm = 31, rune = 32;
        // The charm has no health bonus, and the flag set below makes it an item for the case.
        // Levels equal the item numbers, so the rune at 32 ranks above the ring at 30.
        SetItems([.. new[] { ring, charm, rune }.Select(no => new ItemElement
            { itemNo = no, itemLv = (byte)no, adjustHP = no == charm ? 0 : 15, itemKind = NewItemKind.ARMOR, itemsubKind = NewItemSubKind.ACCESSORY })]);
        foreach (var no in new[] { ring, charm, rune })
            Tables.itemData.Find(no)!.equipJobIds = [0];
        Tables.itemData.Find(charm)!.badStatusResistCaseInFlg = true;
        // Some items give their bonuses both when worn and when stored in a special case. They can be equipped like any other item.
        Tables.itemData.Find(rune)!.isRuneFlg = true;
        var items = new[] { ring, charm, rune }.Select(no => Item(no, no)).ToList();
        // Every slot is open here, so the charm is missing because it is unsuitable and not for
        // lack of room.
        Assert.Equal([rune, ring], META.SearchRecommendEquip(items, EquipGroup.Accessory1, _ => true).Values);
    }

    [Fact]
    public void RecommendedRightHandWeaponMatchesJobAndLeftIsStrongest()
    {
        // The job prefers swords, so the right hand takes the best sword (10) over the stronger
        // dagger (11). The left hand ignores the preference and takes the dagger.
        PlayerController.inst.jobElement = new() { recommendWeaponType = (byte)NewItemSubKind.SWORD };
        var best = META.SearchRecommendEquip(
            [
                Item(OldBlade, Blade) with { atkToPlayer = 9 },
                Item(Spare, Blade) with { atkToPlayer = 10 },
                Item(Guard, Dagger) with { atkToPlayer = 11 },
            ], EquipGroup.Armor);
        Assert.Equal((Spare, Guard), (best[RightWeapon], best[LeftWeapon]));
    }

    /// <summary>
    /// No job is set here, so the combinations are compared by total: blade and dagger make 11 + 10
    /// = 21. A great blade of 18 loses to the pair. One of 25 wins and leaves the left hand empty.
    /// Its magic attack is weighed against their physical attack.
    /// </summary>
    [Theory]
    [InlineData(18, Spare, Guard)]
    [InlineData(25, Great, 0)]
    public void BeginnersAreRecommendedStrongestWeaponCombination(int great, long right, long left)
    {
        var best = META.SearchRecommendEquip(
            [
                Item(Great, GreatBlade) with { matkToPlayer = great },
                Item(Spare, Blade) with { atkToPlayer = 11 },
                Item(Guard, Dagger) with { atkToPlayer = 10 },
            ], EquipGroup.Armor);
        Assert.Equal((right, left), (best[RightWeapon], best[LeftWeapon]));
    }

    [Fact]
    public void EquipmentSlotsUnlockSeparately()
    {
        // The capacity of 2 opens the first two accessory slots. The fifth has its own flag, the
        // one at index 0, and the sixth stays closed because its flag is not set.
        _worn.is_available_equip_accessory[0] = true;
        _data.equipListResponse = _worn;
        Assert.Equal([Crystal1, Crystal2, ArmorAccessory1, ArmorAccessory2, ArmorAccessory5, AvatarHead],
            new[] { Crystal1, Crystal2, Crystal3, Crystal4, ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory5, ArmorAccessory6,
                JobRing1, AvatarHead, AvatarAccessory1 }
                .Where(_data.CheckSlotRelease));
    }
}

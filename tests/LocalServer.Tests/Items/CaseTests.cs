using static ServerApiResult;

namespace LocalServer;

/// <summary>Special cases hold items that give their bonuses without being worn.</summary>
public sealed class CaseTests : TownTest
{
    const int EmberRing = 3040021, Charm = 3040041, RuneOfTheRam = 3048011, ElementShelf = 1018021;

    public CaseTests() => Player.Character.Level = 8;

    [Fact]
    public void ItemsInCasesGiveBonusesWhereverTheyAreStored()
    {
        var ring = Give(EmberRing, 1);
        var charm = Give(Charm, 1);
        Load();
        Assert.Equal(GAMEAPIRESULT_OK, PutIn(charm));
        Assert.Equal([GAMEAPIRESULT_ITEMMAS_PERMISSION, GAMEAPIRESULT_OK, GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING], new[] { ring, charm, charm }.Select(Protect));
        Assert.Equal(GAMEAPIRESULT_OK, Lend(ring, 2));
        Crash();

        Assert.Equal(0.05f, Peer.Ask<BadStatusResistCaseGetAddStatusResponse>(new BadStatusResistCaseGetAddStatusRequest()).resist_sleep);
        Assert.Equal(0.05f, Player.Bonuses.addSleepResistRate);
        var fire = Assert.Single(Peer.Ask<HighElementCaseGetStatusResponsePacket>(new HighElementCaseGetStatusRequest()).resist_statusS!);
        Assert.Equal((1, 1f, 0.02f), (fire.attribute, fire.level, fire.value));
        Assert.Equal([0, 0, ring, 0, 0, 0], Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).elementCaseAffectList!);
        var told = Assert.Single(Peer.Ask<ElementCaseByPageResponsePacket>(new ElementCaseByPageRequest(0)).dataS);
        Assert.Equal([Player.Character.Name], told.commonCaseData.elementCaseMarkingChr!);
    }

    [Fact]
    public void ItemInCaseCannotBeSoldStoredOrWorn()
    {
        var ring = Give(EmberRing, 1);
        Assert.Equal(GAMEAPIRESULT_OK, Lend(ring, -1));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Peer.Ask<SelResponsePacket>(new SelRequestPacket(ring, 1)).result);
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM,
            Peer.Ask<GarageMovetoBagRespons>(new GarageMovetoBagRequest(ring, -1, InventoryType.GARAGE, InventoryType.BAG)).result);
        Assert.Equal(PacketResult.PACKET_RES_NG, PutOn(ring));

        Load();
        Assert.Equal(GAMEAPIRESULT_OK, PutIn(ring));
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING, Peer.Ask<CommonCasePutOutResponsePacket>(new CommonCasePutOutRequest(ring, InventoryType.BAG)).result);
        Assert.Equal(GAMEAPIRESULT_OK, TakeOut(InventoryType.BAG));
        Assert.Equal(ring, ItemOf(EmberRing));
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_MARKING, TakeOut(InventoryType.BAG));
        Assert.Equal(PacketResult.PACKET_RES_OK, PutOn(ring));
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Lend(ring, -1));

        ServerApiResult TakeOut(InventoryType to) => Peer.Ask<ElementCaseOutResponse>(new ElementCaseOutRequest(ring, 1, (int)to)).result;
    }

    // A case is unlocked at level 8 with three slots. Special items can add up to three more slots.
    [Fact]
    public void CaseHoldsOnlyAsManyItemsAsItHasSlots()
    {
        Give(EmberRing, 4);
        var rings = In(InventoryType.BAG).Where(item => item.No == EmberRing).Select(item => item.Uid).ToArray();
        Player.Character.Level = 7;
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Lend(rings[0], 0));
        Player.Character.Level = 8;
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING], [Lend(rings[0], 0), Lend(rings[0], 1)]);
        Assert.Equal([GAMEAPIRESULT_ITEM_SLOT_FULL, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], [Lend(rings[1], 3), Lend(rings[1], -1), Lend(rings[2], -1)]);
        Assert.Equal(GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, Lend(rings[3], -1));

        var shelf = Give(ElementShelf, 4);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Use());
        Assert.Equal(GAMEAPIRESULT_OK, Lend(rings[3], -1));
        const InventoryUseResponsePacket.Result Opened = InventoryUseResponsePacket.Result.OK;
        Assert.Equal([Opened, Opened, InventoryUseResponsePacket.Result.NG_MAX_EXPAND], [Use(), Use(), Use()]);
        Assert.Equal(1, Server.Items.Find(Player.Character, shelf)!.Count);
        Assert.Equal(6, Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).elementCaseCapacity);

        InventoryUseResponsePacket.Result Use() => Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(shelf, false, 0)).inResult;
    }

    [Fact]
    public void ItemPlacedInOccupiedCaseSlotReplacesFormerItem()
    {
        Give(EmberRing, 4);
        var rings = In(InventoryType.BAG).Where(item => item.No == EmberRing).Select(item => item.Uid).ToArray();
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK, GAMEAPIRESULT_OK], rings.Select((ring, i) => Lend(ring, i % 3)));
        Assert.Equal([rings[3], rings[1], rings[2], 0, 0, 0], Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).elementCaseAffectList!);
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_MARKING, Peer.Ask<ElementCaseOutResponse>(new ElementCaseOutRequest(rings[0], 1, (int)InventoryType.BAG)).result);
    }

    [Fact]
    public void RemovingSoulOrbFromCaseCostsItem()
    {
        const int bell = 1042101, eyelet = 4041011;
        Give(bell, 3);
        var orbs = In(InventoryType.BAG).Where(item => item.No == bell).Select(item => item.Uid).ToArray();
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, PutIn(orbs[0], 0));
        Server.Tables.constData.FindList("EnableSoulOrbCase")[0].value[0] = "true";
        // At most two orbs of the same kind can be put into the case, and a new orb never replaces another one.
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_ITEM_SLOT_FULL, GAMEAPIRESULT_OK, GAMEAPIRESULT_ITEMMAS_PERMISSION],
            [PutIn(orbs[0], 0), PutIn(orbs[1], 0), PutIn(orbs[1], 1), PutIn(orbs[2], 2)]);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, TakeOut(orbs[0]));
        Give(eyelet, 1);
        Assert.Equal([GAMEAPIRESULT_COMMON_CASE_NOT_MARKING, GAMEAPIRESULT_OK, GAMEAPIRESULT_TOO_LOW_COSTITEM], [TakeOut(orbs[2]), TakeOut(orbs[0]), TakeOut(orbs[1])]);
        Assert.Equal([0, orbs[1], 0, 0, 0, 0], Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).soulOrbCaseAffectList!);

        ServerApiResult PutIn(long uid, int place) => Peer.Ask<SoulOrbCaseMarkingResponsePacket>(new SoulOrbCaseMarkingRequestPacket(uid, place)).result;
        ServerApiResult TakeOut(long uid) => Peer.Ask<SoulOrbCaseUnMarkingResponsePacket>(new SoulOrbCaseUnMarkingRequestPacket(uid)).result;
    }

    [Fact]
    public void CommonCaseAcceptsOnlySuitableItems()
    {
        var ring = Give(EmberRing, 1);
        var wool = Give(Wool, 1);
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_LOAD, PutIn(ring));
        Assert.Equal(GAMEAPIRESULT_COMMON_CASE_NOT_LOAD, Peer.Ask<CommonCaseLoadCheckResponsePacket>(new CommonCaseLoadCheckRequest()).result);
        Load();
        Assert.Equal([GAMEAPIRESULT_OK, GAMEAPIRESULT_ITEMMAS_PERMISSION, GAMEAPIRESULT_ITEM_NOTFOUND_UID], new[] { ring, wool, ring }.Select(PutIn));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CommonCasePutOutResponsePacket>(new CommonCasePutOutRequest(ring, InventoryType.GARAGE)).result);
        Assert.Empty(Peer.Ask<CommonCaseByPageResponsePacket>(new CommonCaseByPageRequest(0)).dataS);
        Assert.Equal(GAMEAPIRESULT_OK, PutIn(ring));
    }

    // A rune gives the same bonuses in its case as when it is worn.
    [Fact]
    public void RuneInCaseGivesStatusBonus()
    {
        var rune = Give(RuneOfTheRam, 1);
        var before = Player.Bonuses;
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CrystalCaseCrystallizeResponse>(new CrystalCaseCrystallizeRequest(rune, 1, 0)).result);
        var sum = Peer.Ask<CrystalCaseGetAddStatusResponse>(new CrystalCaseGetAddStatusRequest());
        Assert.True(sum.add_str > 0);
        Assert.Equal((before.addStr + sum.add_str, before.addMHP + sum.add_mhp), (Player.Bonuses.addStr, Player.Bonuses.addMHP));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CrystalCaseRestoreResponse>(new CrystalCaseRestoreRequest(rune, 1, InventoryType.BAG, 0)).result);
        Assert.Equal(before.addStr, Player.Bonuses.addStr);
    }

    [Fact]
    public void ExtractedAwakeningAndRefinementGiveBonusesInSeparateCases()
    {
        const int JarOfWaking = 3051011, JarOfShine = 3051013;
        var waking = Give(JarOfWaking, 1);
        var shine = Give(JarOfShine, 1);
        Become(waking, item => item.Arousals = 2);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Wake(0));
        Split();
        var before = Player.Bonuses.addStr;
        Assert.Equal([GAMEAPIRESULT_ITEM_SLOT_FULL, GAMEAPIRESULT_OK], new[] { 5, 4 }.Select(Wake));
        Assert.Equal(GAMEAPIRESULT_ITEMMAS_PERMISSION, Peer.Ask<ArousalCaseMarkingResponsePacket>(new ArousalCaseMarkingRequestPacket(shine)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<RefineCaseMarkingResponsePacket>(new RefineCaseMarkingRequestPacket(shine)).result);
        Crash();
        Split();
        Player.ShowStatus();
        Assert.True(Player.Bonuses.addStr > before);
        var told = Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket());
        Assert.Equal([0, 0, 0, 0, waking], told.arousalCaseAffectList!);
        Assert.Equal([shine, 0, 0, 0, 0], told.refineCaseAffectList!);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ArousalCaseUnMarkingResponsePacket>(new ArousalCaseUnMarkingRequestPacket(waking)).result);
        Assert.Equal(before, Player.Bonuses.addStr);

        void Split() => Server.Tables.constData.FindList("EnableSplitEquipSpecialUpgrade")[0].value[0] = "true";
        ServerApiResult Wake(int place) => Peer.Ask<ArousalCaseMarkingResponsePacket>(new ArousalCaseMarkingRequestPacket(waking, place)).result;
    }

    // These beads raise the weight that their owner can carry, and the owner's walking speed, which other players see as well.
    [Fact]
    public void BeadsInRunesLetTheirOwnerCarryMoreAndWalkFaster()
    {
        const int runeOfTheKiln = 3048031, snail = 6038565, wasp = 6038566;
        Player.ShowStatus();
        var most = Player.Status.inMaxWeight;
        var rune = Give(runeOfTheKiln, 1);
        Become(rune, item => (item.OpenSlots, item.Slots) = (2, [new(snail), new(wasp)]));
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CrystalCaseCrystallizeResponse>(new CrystalCaseCrystallizeRequest(rune, 1, 0)).result);
        Player.ShowStatus();
        // If a rune has rank 3, the beads that are inserted into it give a bonus that is 20 percent higher.
        Assert.Equal((most + 480, 0.012f), (Player.Status.inMaxWeight, Player.Bonuses.addMobAtkRate));
        Peer.Wait<CommandPacket>(news => news.command == "setBaseMoveSpeed" && news.Arguments[1] == "0.012");

        // The bag can now hold more weight than without the beads.
        var heavy = Server.Tables.itemData.values.First(kind => kind is { weight: 1, maxStack: >= 99 });
        Player.Bag.Add(heavy, most - Player.Bag.Weight);
        Assert.True(Player.Bag.Add(heavy, 300));
        Assert.False(Player.Bag.Add(heavy, 300));
    }

    [Fact]
    public void BeadsInRuneGiveBonusesWhenRuneIsInCase()
    {
        const int RuneOfTheKiln = 3048031, Tooth = 6038561, Crumb = 6038563;
        var rune = Give(RuneOfTheKiln, 1);
        Become(rune, item => (item.OpenSlots, item.Slots) = (2, [new(Tooth), new(Crumb)]));
        var before = Player.Bonuses;
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<CrystalCaseCrystallizeResponse>(new CrystalCaseCrystallizeRequest(rune, 1, 0)).result);
        var sum = Peer.Ask<CrystalCaseGetAddStatusResponse>(new CrystalCaseGetAddStatusRequest());
        // If a rune has rank 3, the beads that are inserted into it give a bonus that is 20 percent higher.
        Assert.Equal((4, 0.024f), (sum.soulgem_add_str, sum.soulgem_add_exp_rate));
        Assert.Equal((before.addStr + sum.add_str + 4, before.addExpRate + 0.024f), (Player.Bonuses.addStr, Player.Bonuses.addExpRate));
    }

    PacketResult PutOn(long uid) => Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult;

    void Load() => Peer.Ask<CommonCaseInventoryLoadResponsePacket>(new CommonCaseInventoryLoadRequest());

    ServerApiResult PutIn(long uid) => Peer.Ask<CommonCasePutInResponsePacket>(new CommonCasePutInRequest(uid)).result;
    ServerApiResult Protect(long uid) => Peer.Ask<BadStatusResistCaseMarkingResponse>(new BadStatusResistCaseMarkingRequest(uid)).result;
    ServerApiResult Lend(long uid, int place) => Peer.Ask<ElementCaseInResponse>(new ElementCaseInRequest(uid, 1, place)).result;
}

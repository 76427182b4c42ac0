using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static EquipSetEquipFailInfo;
using static PacketResult;

namespace LocalServer;

public sealed class EquippingTests : TownTest
{
    const int Dagger = 2010021, Bow = 2010031, Staff = 2010041, Cap = 3010011, Ring = 3040011;
    const int Archer = 3;

    [Fact]
    public void EquipmentChangesStatsAndLooks()
    {
        using var other = Peer.SignedIn(running);
        other.Enter(other.Create("Linden"), channel: 1);
        other.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == Peer.Entry.inSeatNumber);
        var cap = Give(Cap, 1);
        var bow = Give(Bow, 1);
        var before = Peer.Ask<ChrStatResponsePacket>(new ChrStatRequestPacket());

        Assert.True(PutOn(cap));
        Assert.Equal(Cap, other.Wait<EquipReloadResponse>(worn => worn.seatId == Peer.Entry.inSeatNumber).CapsItemNo);
        Assert.Equal(before.inMaxHP + 10, Peer.Wait<ChrStatResponsePacket>(status => status.inAddDefToMob == before.inAddDefToMob + 1).inMaxHP);
        Peer.Send(new InspectionNotifyRequestPacket());
        Assert.True(Peer.Wait<InspectionNotifyResponsePacket>() is var power && power.oldInspection < power.nowInspection);

        Player.Character.Level = 3;
        Assert.True(PutOn(bow));
        Assert.True(TakeOff(bow));
        Assert.False(TakeOff(bow));
        Assert.Equal(0, other.Wait<EquipReloadResponse>(worn => worn.Weapon1ItemNo != Blade && worn.Weapon1ItemNo != Bow).Weapon1ItemNo);
        Crash();
        Assert.Equal([(EquipParts.Head, cap)], Worn().Where(worn => worn.part is not (EquipParts.Top or EquipParts.Under)));
    }

    [Fact]
    public void ItemForOtherLevelJobOrSlotCannotBeEquipped()
    {
        var dagger = Give(Dagger, 1);
        var bow = Give(Bow, 1);
        var staff = Give(Staff, 1);
        Assert.False(PutOn(dagger));
        Player.Character.Level = 3;
        Assert.True(PutOn(dagger));
        Player.Character.Job = Archer;
        Assert.Equal([true, false], new[] { bow, staff }.Select(uid => PutOn(uid)));
        Assert.False(PutOn(dagger, EquipPoint.LeftWeapon));
        Assert.False(PutOn(dagger, EquipPoint.Necklace1));
        Assert.False(PutOn(12345));
    }

    [Fact]
    public void TakingOffRightHandWeaponAlsoEmptiesLeftHand()
    {
        Player.Character.Level = 3;
        var blade = Give(Blade, 1);
        var dagger = Give(Dagger, 1);
        var bow = Give(Bow, 1);
        Assert.True(PutOn(blade) && PutOn(dagger, EquipPoint.LeftWeapon));
        Assert.Equal([(EquipParts.Right, blade), (EquipParts.Left, dagger)], Hands());
        Assert.True(PutOn(bow));
        Assert.Equal([(EquipParts.Right, bow)], Hands());
        Assert.True(PutOn(blade) && PutOn(dagger, EquipPoint.LeftWeapon) && TakeOff(blade));
        Assert.Empty(Hands());
    }

    [Fact]
    public void RingsUseSeparateSlotsAndFourthNeedsExpansionItem()
    {
        const int loop = 1019011;
        Assert.Equal([InventoryUseResponsePacket.Result.OK, InventoryUseResponsePacket.Result.NG_MAX_EXPAND],
            new[] { Give(loop, 1), Give(loop, 1) }.Select(uid => Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(uid, false, 0)).inResult));
        long[] rings = [.. Enumerable.Range(0, 5).Select(_ => Give(Ring, 1))];
        rings = [.. In(InventoryType.BAG).Where(item => item.No == Ring).Select(item => item.Uid)];
        Assert.All(rings, ring => Assert.True(PutOn(ring)));
        Assert.Equal([(EquipParts.Accessory1, rings[4]), (EquipParts.Accessory2, rings[1]), (EquipParts.Accessory3, rings[2]), (EquipParts.Accessory4, rings[3])],
            Worn().Where(worn => rings.Contains(worn.uid)));
    }

    [Fact]
    public void SavedEquipmentSetCanBeEquippedAfterServerCrash()
    {
        const int putOnTenTimes = 2852;
        Player.Character.Level = 3;
        var blade = Give(Blade, 1);
        var bow = Give(Bow, 1);
        var cap = Give(Cap, 1);
        var worn = new long[(int)EquipParts.Max];
        worn[(int)EquipParts.Right] = bow;
        worn[(int)EquipParts.Head] = cap;
        Assert.Equal([ServerApiResult.GAMEAPIRESULT_OK, ServerApiResult.GAMEAPIRESULT_EQUIP_SET_OUT_OF_RANGE_SET_NO],
            new[] { 2, 4 }.Select(no => Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(no, "Hunt", worn, null)).result));
        Assert.True(PutOn(blade));
        Crash();

        var set = Peer.Ask<EquipSetLoadResponse>(new EquipSetLoadRequest(2));
        Assert.Equal(("Hunt", bow, cap), (set.setName, set.equipItemList[0], set.equipItemList[2]));
        Player.Character.Level = 1;
        var reply = Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2));
        Assert.Equal([(EquipIndex.Index_Weapon1, EquipNgReason.NgReason_Level)], reply.failList!.Select(fail => (fail.eqIndex, fail.ngReason)));
        Assert.Equal([(EquipParts.Head, cap)], Worn());
        // Gear that is equipped as a set counts for achievements in the same way as gear that is equipped by hand.
        Assert.Equal(2, Player.Character.Slain[putOnTenTimes]);
    }

    // Only one ring of the same kind can be worn. The ring that a saved set replaces must not prevent the set's own ring from being put on.
    [Fact]
    public void EquipmentSetReplacesWornRingWithSavedRingOfSameKind()
    {
        const int seam = 6038501, warden = 62;
        Player.Character.Level = 30;
        Player.Character.Job = warden;
        for (var part = GELM.IntegrateEquip.EquipPart.JobRing1; part <= GELM.IntegrateEquip.EquipPart.JobRing2; part++)
        {
            var place = Server.Tables.constData.equipPlaceTrigger(GELM.IntegrateEquip.META.ArmorAccessoryTriggerConstKey(part));
            Player.Character.DoneQuests[place] = default;
            Player.Character.Achievements = [.. Player.Character.Achievements, place];
        }
        long[] rings = [.. Enumerable.Range(0, 2).Select(_ => Give(seam, 1)).ToArray()];
        rings = [.. In(InventoryType.BAG).Where(item => item.No == seam).Select(item => item.Uid)];
        var worn = new long[(int)EquipParts.Max];
        worn[(int)EquipParts.JobRing1] = rings[0];
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "", worn, null));
        Assert.True(PutOn(rings[1], EquipPoint.JobRing2));
        Assert.Empty(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2)).failList!);
        Assert.Equal([(EquipParts.JobRing1, rings[0])], Worn());
    }

    [Fact]
    public void RuneMovedToCaseIsNotReportedMissingFromEquipmentSet()
    {
        const int rune = 3048011;
        Player.Character.Level = 8;
        var ring = Give(Ring, 1);
        var worn = new long[(int)EquipParts.Max];
        worn[(int)EquipParts.Accessory1] = Give(rune, 1);
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "", worn, null));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, StatusCase.Runes.Mark(Player, worn[(int)EquipParts.Accessory1], 0));
        Assert.True(PutOn(ring));
        Assert.Empty(Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2)).failList!);
        Assert.Single(StatusCase.Runes.In(Player.Character, Server));
        Assert.Equal([(EquipParts.Accessory1, ring)], Worn());
    }

    [Fact]
    public void EquipmentSetCanBeSavedAndUsedAfterItemIsDiscarded()
    {
        var blade = Give(Blade, 1);
        var cap = Give(Cap, 1);
        var worn = new long[(int)EquipParts.Max];
        worn[(int)EquipParts.Right] = blade;
        worn[(int)EquipParts.Head] = cap;
        Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "Hunt", worn, null));
        Peer.Ask<InventoryItemDumpResponsePacket>(new InventoryItemDumpRequestPacket(cap, 1, InventoryType.BAG));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Peer.Ask<EquipSetSaveResponse>(new EquipSetSaveRequest(2, "Work", worn, null)).result);
        Assert.Equal(("Work", blade, 0),
            Peer.Ask<EquipSetLoadResponse>(new EquipSetLoadRequest(2)) is var set ? (set.setName, set.equipItemList[0], set.equipItemList[2]) : default);

        Peer.Ask<EquipSetEquipResponse>(new EquipSetEquipRequest(2));
        Assert.Equal([true, true, false], new[] { 1, 3, 4 }.Select(setNo => PutOn(blade, setNo: setNo)));
    }

    [Fact]
    public void BoundOrTooHighLevelItemIsEquippedOnlyByPermittedCharacter()
    {
        var mine = Give(Blade, 1);
        var other = Give(Cap, 1);
        var bow = Give(Bow, 1);
        Become(mine, item => item.BoundTo = Player.Character.No);
        Become(other, item => item.BoundTo = Player.Character.No + 1);
        Assert.Equal([true, false, false], new[] { mine, other, bow }.Select(uid => PutOn(uid)));
        Become(bow, item => item.LiftedFor = Player.Character.No);
        Assert.True(PutOn(bow));
    }

    IEnumerable<(EquipParts part, long uid)> Hands() => Worn().Where(worn => worn.part is EquipParts.Right or EquipParts.Left);

    IEnumerable<(EquipParts part, long uid)> Worn() => Peer.Ask<EquipListResponsePacket>(new EquipListRequestPacket()).inEquipItemList
        .Select((uid, part) => ((EquipParts)part, uid)).Where(worn => worn.uid != 0);

    bool PutOn(long uid, EquipPoint point = EquipPoint.Auto, int setNo = 0) =>
        Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(uid, point, setNo)).inResult == PACKET_RES_OK;

    bool TakeOff(long uid) => Peer.Ask<EquipTakeOffResponsePacket>(new EquipTakeOffRequestPacket(uid, 0)).inResult == PACKET_RES_OK;
}

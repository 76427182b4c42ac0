using static ServerApiResult;

namespace LocalServer;

public sealed class ElementTests : TownTest
{
    const int TideStone = 1043012, EmberStone = 1043011, TideSpark = 1043022, EmberSpark = 1043021, Cleaver = 2010013;

    ElementType Worn => (ElementType)Player.Bonuses.equipElementType;

    [Fact]
    public void ElementStoneGivesWeaponElementWhichCanBeBoosted()
    {
        var blade = ItemOf(Blade);
        var money = Player.Character.Money;
        Give(TideStone, 1);
        Give(TideSpark, 2);
        Give(EmberSpark, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Raise(blade, TideSpark));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Add(blade, EmberStone));
        Assert.Equal(GAMEAPIRESULT_OK, Add(blade, TideStone));
        Assert.Equal((ElementType.Water1, 0, money - 15), (Worn, Count(TideStone), Player.Character.Money));
        Assert.Equal(GAMEAPIRESULT_INVAILD_COSTITEM, Raise(blade, EmberSpark));
        Assert.Equal(GAMEAPIRESULT_OK, Raise(blade, TideSpark));
        Assert.Equal((4, 1), (CommonUtilBase.GetElementLevel(Worn), Count(TideSpark)));
        var buff = Assert.Single(Peer.Ask<EquipBuffListResponsePacket>(new EquipBuffListRequestPacket()).BuffEx!);
        Assert.Equal(blade, buff.target_item_uid);
        Assert.InRange(buff.time_abs_end - buff.time_abs_use, 1700, 1800);
        Become(blade, item => item.RaisedUntil = Server.Now);
        Player.ShowStatus();
        Assert.Equal(ElementType.Water1, Worn);

        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<WeaponElementRemoveResponse>(new WeaponElementRemoveRequest(blade)).result);
        Assert.Equal((ElementType.Unattributed1, 1), (Worn, Count(TideStone)));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<WeaponElementRemoveResponse>(new WeaponElementRemoveRequest(blade)).result);
    }

    [Fact]
    public void StrongElementsNeedAdvancedJobAndCannotBeCombined()
    {
        const int Hat = 3010021, Mighty = 10 * 10;
        var tables = Server.Tables;
        tables.buffExData.Find(tables.itemData.Find(EmberStone)!.generalValue1)[0].effect_value = Mighty + (int)ElementType.Fire1;
        tables.buffExData.Find(tables.itemData.Find(TideStone)!.generalValue1)[0].effect_value = Mighty + (int)ElementType.Water1;
        var blade = ItemOf(Blade);
        Become(blade, item => item.Level = tables.itemData.Find(Blade)!.upgMaxLv);
        var hat = Give(Hat, 1);
        Become(hat, item => item.ElementItem = TideStone);
        Give(EmberStone, 1);
        Player.Character.Worn[EquipListResponsePacket.EquipParts.Head] = hat;
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Add(blade, EmberStone));

        tables.itemData.Find(Blade)!.itemLv = 11;
        tables.jobData.FindByJobID(Player.Character.Job)!.jobRank = Equip.EquipUpgradeUtil.RankOfStrongElements;
        Assert.Equal(GAMEAPIRESULT_OK, Add(blade, EmberStone));
        Assert.DoesNotContain(hat, Player.Character.Worn.Values);
        Assert.Contains(blade, Player.Character.Worn.Values);
    }

    [Fact]
    public void FullEquipmentWithSameElementGivesExtraBonus()
    {
        const int Bow = 2010031, Hat = 3010021;
        var worn = Player.Character.Worn;
        worn[EquipListResponsePacket.EquipParts.Right] = Give(Bow, 1);
        worn[EquipListResponsePacket.EquipParts.Head] = Give(Hat, 1);
        worn.Remove(EquipListResponsePacket.EquipParts.Left);
        foreach (var uid in worn.Values)
            Become(uid, item => item.ElementItem = TideStone);
        Assert.Equal(0.1f, Up());
        // A bow uses both hands, so the empty left hand does not matter. Without headgear, however, the set is incomplete and gives no
        // bonus.
        worn.Remove(EquipListResponsePacket.EquipParts.Head);
        Assert.Equal(0, Up());

        float Up()
        {
            Player.ShowStatus();
            return Array.Find(Player.Bonuses.highElementUpStatusS ?? [], share => share.attribute == (int)ElementType.Water1).value;
        }
    }

    [Fact]
    public void ElementStoneIsRefusedIfAccessoriesProvideElements()
    {
        const int Ring = 3048111;
        var tables = Server.Tables;
        tables.constData.FindList("EnableElementAccessory")[0].value[0] = "true";
        tables.itemData.Find(Ring)!.itemsubKind = ItemElement.NewItemSubKind.ELEMENT_ACCESSORY;
        tables.itemData.Find(Ring)!.generalValue1 = (int)ElementType.Water1;
        var ring = Give(Ring, 1);
        Give(TideStone, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Add(ItemOf(Blade), TideStone));
        Player.Character.Level = 10;
        Assert.Equal(PacketResult.PACKET_RES_OK, Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(ring, EquipPutOnRequestPacket.EquipPoint.Auto, 0)).inResult);
        Assert.Equal(ring, Player.Character.Worn[EquipListResponsePacket.EquipParts.ElementAccessory]);
        Assert.Equal(0.1f, Array.Find(Player.Bonuses.highElementUpStatusS!, share => share.attribute == (int)ElementType.Water1).value);
    }

    [Fact]
    public void WaterWeaponDealsMoreDamageToFireMonster()
    {
        const int Meadow = 10101, Kilnwalker = 4;
        var tables = Server.Tables;
        var plain = 0d;
        var home = tables.fieldMonsterData.Find(Meadow).Find(home => home.monster_no == Kilnwalker)!;
        var monster = new Monster(Player.Field, default, tables.monsterData.Find(Kilnwalker)!, home, default, 0);
        Become(ItemOf(Blade), item => item.Level = 100);
        Player.ShowStatus();
        plain = Blows();
        Become(ItemOf(Blade), item => item.ElementItem = TideStone);
        Player.ShowStatus();
        Assert.InRange(Blows() / plain, 1.15, 1.35);

        double Blows() => Enumerable.Range(0, 2000)
            .Average(_ => Damage.OnMonster(Player, monster, new() { damage_monster_coefficient = 1, periphery_damage_coefficient = 1 }, 0).amount);
    }

    [Fact]
    public void RaceEnhancementRaisesWeaponDamageAgainstOneRaceOnly()
    {
        const int Beasts = 1, Plants = 3, KiteTail = 4010071, RiftStone = 4030021;
        var blade = ItemOf(Blade);
        Give(Wool, 12);
        Give(KiteTail, 3);
        Give(RiftStone, 2);
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, AddRace(Beasts));
        Give(KiteTail, 1);
        Assert.Equal((GAMEAPIRESULT_OK, 0, 0, 1), (AddRace(Beasts), Count(Wool), Count(KiteTail), Count(RiftStone)));
        Assert.Equal((0.1f, 0f), (Player.Bonuses.addAnimalRaceDamageUpRate, Player.Bonuses.addPlantRaceDamageUpRate));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, AddRace(Plants));

        ServerApiResult AddRace(int recipe) => Peer.Ask<ItemTypeEnhancesResponse>(new ItemTypeEnhancesRequest(blade, recipe)).result;
    }

    [Fact]
    public void WeaponAwakeningCanBeExtractedIntoItemAndThenMaterials()
    {
        const int Jar = 3051011, RiftStone = 4030021;
        var blade = ItemOf(Blade);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<ArosalRemoveGainCaseItemResponsePacket>(new ArosalRemoveGainCaseItemRequestPacket(blade)).result);
        Become(blade, item => item.Arousals = 3);
        Assert.Equal(GAMEAPIRESULT_MOVE_EQUIP_ITEM, Peer.Ask<ArosalRemoveResponsePacket>(new ArosalRemoveRequestPacket(blade)).result);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ArosalRemoveGainCaseItemResponsePacket>(new ArosalRemoveGainCaseItemRequestPacket(blade)).result);
        var jar = In(InventoryType.BAG).Single(item => item.No == Jar);
        Assert.Equal((0, 3), (In(InventoryType.BAG).Single(item => item.Uid == blade).Arousals, jar.Arousals));
        Become(jar.Uid, item => item.IsLocked = true);
        Assert.Equal(GAMEAPIRESULT_ITEM_LOCKED, Peer.Ask<ArosalRemoveResponsePacket>(new ArosalRemoveRequestPacket(jar.Uid)).result);
        Become(jar.Uid, item => item.IsLocked = false);
        Assert.Equal(GAMEAPIRESULT_OK, Peer.Ask<ArosalRemoveResponsePacket>(new ArosalRemoveRequestPacket(jar.Uid)).result);
        Assert.Equal(3, Count(RiftStone));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Peer.Ask<ArosalRemoveResponsePacket>(new ArosalRemoveRequestPacket(jar.Uid)).result);
    }

    [Fact]
    public void WeaponWithFixedElementRefusesElementStone()
    {
        var cleaver = Give(Cleaver, 1);
        Give(TideStone, 1);
        Assert.Equal((GAMEAPIRESULT_INVAILD_PARAMETER, 1), (Add(cleaver, TideStone), Count(TideStone)));
    }

    [Theory]
    [InlineData(ElementType.Water1, ElementType.Fire1, 1.2)]
    [InlineData((ElementType)32, ElementType.Fire1, 1.35)]
    [InlineData(ElementType.Fire1, (ElementType)31, 0.9)]
    [InlineData(ElementType.Fire1, ElementType.Water1, 1)]
    [InlineData(ElementType.Light1, ElementType.Dark1, 1.2)]
    [InlineData(ElementType.Unattributed1, ElementType.Fire1, 1)]
    [InlineData(ElementType.Fire1, ElementType.Unattributed1, 1)]
    public void DamageFactorDependsOnElementsOfAttackAndTarget(ElementType blow, ElementType target, double factor) => Assert.Equal(factor, ElementWheel.Factor(blow, target), 3);

    ServerApiResult Add(long uid, int stone) => Peer.Ask<WeaponElementAddResponse>(new WeaponElementAddRequest(uid, stone)).result;
    ServerApiResult Raise(long uid, int stone) => Peer.Ask<WeaponElementStrResponse>(new WeaponElementStrRequest(uid, stone)).result;
}

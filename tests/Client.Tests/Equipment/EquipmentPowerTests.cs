/*
 * Checks the attack and defence values that CommonUtil computes from item rows and the texts it
 * builds from them. The constructor replaces the string table entries with short labels, so the
 * expected texts stay readable. The display has two styles, chosen by a constant that Split
 * switches on. Dispose clears the constants and items after each test, since a leftover switch
 * would change the result of the old display test.
 */
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

[Collection("engine")]
public sealed class EquipmentPowerTests : IDisposable
{
    const ItemElement.NewItemKind Weapon = ItemElement.NewItemKind.WEAPON, Armour = ItemElement.NewItemKind.ARMOR;

    public EquipmentPowerTests()
    {
        // The label is what remains of the enum name: ParamName_ATK_Short becomes "ATK",
        // StatusMainUI17 becomes "UI17", and ParamName_ToPlayerPrefix becomes "ToPlayer" with a
        // space after it.
        foreach (var name in (StringTable.TableData[])
            [ParamName_ToPlayerPrefix, ParamName_ToMonsterPrefix, ParamName_ATK_Short, ParamName_MATK_Short, ParamName_DEF_Short, StatusMainUI12,
                StatusMainUI17, StatusMainUI18, StatusMainUI19])
            StringTable.SetStringTable(name, name.ToString().Replace("ParamName_", "").Replace("_Short", "").Replace("StatusMain", "").Replace("Prefix", " "));
    }

    public void Dispose()
    {
        GlobalResources.instance.constData.Clear();
        GlobalResources.instance.itemData.Clear();
    }

    static void Split() => GlobalResources.instance.constData.Fill(["EnableSplitEquipSpecialUpgrade", "true"]);

    [Fact]
    public void ItemLevelRaisesOnlyExistingStats()
    {
        var staff = new ItemElement { itemKind = Weapon, matkToPlayer = 100, matkToMob = 120, upgPhysicUpVal = 9, upgMagicUpVal = 1.5f };
        CommonUtil.CalcWeaponParam(staff, 5, out var min, out var max, out var minMagic, out var maxMagic);
        // Level 5 adds 4 steps of 1.5, so 100 and 120 become 106 and 126. The physical values stay
        // 0 despite their growth of 9, because the staff has no physical base.
        Assert.Equal((0, 0, 106, 126), (min, max, minMagic, maxMagic));
        CommonUtil.CalcWeaponParam(staff, 0, out _, out _, out minMagic, out _);
        // Level 0 lies one step below level 1: 100 - 1.5 ends as 99. The battle calculation below
        // leaves the base unchanged at level 0.
        Assert.Equal(99, minMagic);
        CommonUtil.BattleCalcWeaponPower(out min, out max, out minMagic, out maxMagic, staff, new() { build_lv = 0 });
        Assert.Equal((0, 0, 100, 120), (min, max, minMagic, maxMagic));
        CommonUtil.CalcClothParam(new() { defToPlayer = 10, upgPhysicUpVal = 0.7f, upgMagicUpVal = 5 }, 3, out var def, out var mdef);
        // Two steps of 0.7 make 11.4, which ends as 11.
        Assert.Equal((11, 0), (def, mdef));
    }

    [Fact]
    public void BagItemShowsStatsOfItsLevel()
    {
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = 1, itemKind = Weapon, jpName = "Axe", atkToPlayer = 10, atkToMob = 20, upgPhysicUpVal = 2 },
            new ItemElement { itemNo = 2, itemKind = Armour, jpName = "Hat", upgMaxLv = 9, defToPlayer = 5, upgPhysicUpVal = 1 },
            new ItemElement { itemNo = 3, jpName = "Potion" });
        var items = new Bag[] { new() { itemNo = 1 }, new() { itemNo = 2 }, new() { itemNo = 3 } };
        // Bag is a value type, so the array element itself is passed by reference. A loop variable
        // would receive the new stats in a copy.
        for (var i = 0; i < items.Length; i++)
            CommonUtil.UpdateEquipParam(ref items[i], 4);
        Assert.Equal((16, 26, 8), (items[0].atkToPlayer, items[0].atkToMob, items[1].defToPlayer));
        Assert.Equal(["Axe Lv4", "Hat Lv4", "Potion"], items.Select(CommonUtil.FormatItemName));
    }

    [Fact]
    public void OldStatDisplayShowsOneValuePerLine()
    {
        var axe = new ItemElement { atkToPlayer = 1, atkToMob = 50, upgPhysicUpVal = 2 };
        Assert.Equal("UI17:1", CommonUtil.GetWeaponParamText(null, axe));
        // With an item row, the value is computed from the row and the level, 1 + 3 * 2 = 7, and
        // the 99 stored in the item is ignored. Without a row, the stored values are shown.
        Assert.Equal("UI17:7", CommonUtil.GetWeaponParamText(new() { inUpgradeCount = 4, inAtkToPlayer = 99 }, axe));
        Assert.Equal("UI17:99\nUI18:3", CommonUtil.GetWeaponParamText(new() { inUpgradeCount = 4, inAtkToPlayer = 99, inMatkToPlayer = 3 }, null));
        Assert.Equal("UI19:8", CommonUtil.GetClothParamText(new() { inDefToPlayer = 8 }, null));
        Assert.Equal("UI12:-3\n", CommonUtil.GetAllParamText(new() { adjustSTR = -3 }));
    }

    [Fact]
    public void NewStatDisplaySeparatesValuesAgainstPlayersAndMonsters()
    {
        Split();
        // The plain attack against players is not shown in this style, just as line DEF below
        // takes addDefToPlayer and not defToPlayer.
        Assert.Equal("ToMonster ATK:50", CommonUtil.GetWeaponParamText(null, new() { atkToPlayer = 1, atkToMob = 50 }));
        Assert.Equal("ToPlayer ATK:5\u00A0MATK:6", CommonUtil.GetWeaponParamText(new() { inAtkToPlayer = 5, inMatkToPlayer = 6 }, null));
        Assert.Equal("", CommonUtil.GetClothParamText(new() { inDefToPlayer = 8 }, null));
        Assert.Equal("ToPlayer DEF:9", CommonUtil.GetClothParamText(null, new() { defToPlayer = 8, addDefToPlayer = 9 }));
    }
}

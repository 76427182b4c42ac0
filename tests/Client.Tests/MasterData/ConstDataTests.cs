public class ConstDataTests
{
    static ConstData Load(params string[][] rows)
    {
        var table = new ConstData();
        table.Fill(rows);
        return table;
    }

    static readonly ConstData Table = Load(
        ["X", "5", "", "-3"],
        ["X", "6"],
        ["Bool", " TRUE ", "1"],
        ["Text", "abc", "", "1.2.3"],
        ["Byte", "256"],
        ["Color", "#F00", "orange", "#0102"],
        ["Empty"]);

    public static TheoryData<object?, object?> Values => new()
    {
        { Table.GetValue("X", 7), 5 },
        { Table.GetValue("X", index: 2, 7), -3 },
        { Table.GetValue("X", index: 1, 7), 0 },
        { Table.GetValue("X", index: 3, 7), 7 },
        { Table.GetValue("x", 7), 7 },
        { Table.GetValueTry<int>("X", 1), 0 },
        { Table.GetValueTry<int>("X", 3), null },
        { Table.GetValue("X", new[] { 9 }), new[] { 5, 0, -3 } },
        { Table.GetValue("Empty", new[] { 9 }), new[] { 9 } },
        { Table.Find("X")!.GetValue(index: 1, 7), 7 },
        { Table.GetValue("Bool", false), true },
        { Table.GetValue("Text", "none"), "abc" },
        { Table.GetValue("Text", index: 1, "none"), "" },
        { Table.GetValue("Text", index: 3, "none"), "none" },
        { Table.GetVersion("Text", 2), new Version(1, 2, 3) },
        { Table.GetVersion("Text", 0), new Version(0, 0, 0) },
        { Table.GetVersion("Text", 1), null },
        { Table.GetValue("Color", Color.Black), new Color(1, 0, 0) },
        { Table.GetValue("Color", index: 1, Color.Black), (Color)new Color32(255, 165, 0, 255) },
        { Table.GetValue("Text", Color.Black), Color.Black },
        { Table.FindList("X").Count, 2 },
        { Table.TryFind("None").const_name, "None" },
        { Table.Find("None"), null },
    };

    [Theory, MemberData(nameof(Values))]
    public void ReadsTypedValues(object? value, object? expected) => Assert.Equal(expected, value);

    [Fact]
    public void ATextOfAnotherTypeFailsAndNamesTheConstant()
    {
        Assert.Contains("Text", Assert.Throws<FormatException>(() => Table.GetValue("Text", 0)).Message);
        Assert.Throws<FormatException>(() => Table.GetValue("Bool", index: 1, false));
        Assert.Throws<OverflowException>(() => Table.GetValue<byte>("Byte", index: 0, defaultValue: 1));
    }

    [Fact]
    public void AWarmLookUpAllocatesNothing()
    {
        long Measure()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
                _ = Table.GetValue("X", index: 2, 7) + (Table.GetValue("Bool", false) ? 1 : 0);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Measure();
        Assert.Equal(0, Measure());
    }

    [Fact]
    public void ACategoryOfNumbersDoesOnlyWhatAllNumbersMay()
    {
        var table = Load(["NumberFormat", "true", "false", "true"], ["NumberFormatExp", "true", "no switch", "true"]);
        Assert.Equal((true, false, true), (table.numberFormatExpDigit, table.numberFormatExpShrink, table.numberFormatExpColor));
        Assert.Equal((true, false, false), (table.numberFormatMoneyDigit, table.numberFormatMoneyShrink, table.numberFormatMoneyColor));
        Assert.Equal((true, true, false), (new ConstData().numberFormatJexpDigit, new ConstData().numberFormatJexpShrink, new ConstData().numberFormatDpShrink));
    }

    public static TheoryData<Func<ConstData, object?>, object?, string[][]> Properties => new()
    {
        { t => t.enablePipMode, true, [] },
        { t => t.enablePipMode, false, [["EnablePipMode"]] },
        { t => (t.damageScale_Normal_Medium, t.damageScale_Critical_Medium), (2.16f, 2.16f), [] },
        { t => (t.damageScale_Normal_Medium, t.damageScale_Critical_Medium), (2.5f, 0f), [["DamageScaleMedium", "2.5"]] },
        { t => t.invinciblePvpRevive, 7f, [["InvincibleTimeRevive", "7"]] },
        { t => t.defaultCameraDistanceLongMax, 13f, [["DefaultCameraDistanceLong", "1", "30"]] },
        {
            t => (t.defaultCameraDistanceLongMin, t.defaultCameraDistanceLongMax), (3f, 30f),
            [["DefaultCameraDistanceLong", "", "30"], ["EnableCameraDistanceConfig", "true"]]
        },
        { t => t.beginnerStatusResetLv, 8, [["ReChangeJobMaxLevel", "8"], ["BeginnerStatusReset_MaxLevel", "9"]] },
        { t => t.beginnerStatusResetLv, 9, [["EnableRemakeJobChange", "true"], ["BeginnerStatusReset_MaxLevel", "9"]] },
        { t => (t.homeFieldNo, t.homeEntranceNo), (5, 9), [["TutorialAfterHome", "5"]] },
        { t => t.CheckTutorialFieldNo(20002), true, [] },
        { t => t.tutorialAutoUseExtendItemNos.Length, 0, [["TutorialAutoUseExtendItemNos"]] },
        { t => t.autoExtendItemNos, new[] { 4, 5 }, [["AutoExtendItemNos", "4, 5,"]] },
        { t => t.pickupEventScheduleBarColorDark, new Color(1, 0, 0), [["PickupEventScheduleBarColorDark", "255,0,0"]] },
        { t => t.pickupEventScheduleBarColorDark, Color.White, [["PickupEventScheduleBarColorDark", "red"]] },
        { t => t.adjustmentListViewVer, new Version(0, 0, 0), [["AdjustmentListViewVer"]] },
        { t => (t.inventoryRequestParallelCount, t.garageRequestParallelCount), (10, 3), [["GarageRequestQuantity", "300"]] },
        { t => t.inventoryRequestParallelCount, 1, [["InventoryOnePageQuantity", "0"]] },
        { t => (t.slotStoneItemUnlockCostRate, t.slotStoneItemDetouchCostRate), (4, 0), [["EnableSoulOrbCase", "true"], ["SlotStoneItemCostRate", "4"]] },
        { t => t.slotStoneItemElement, null, [] },
        { t => (t.arousalArmorUpgradeMax, t.arousalCrystalItemMax), (5000, 1998), [["ArousalCrystalItemCostRate", "2"]] },
        { t => t.enableArousalItemBuildLvReset, false, [["ArousalItemBuildLvReset", "0"]] },
        { t => t.challengeDungeonResetTimeOffset, new TimeSpan(-5, -30, 0), [["ChallengeDungeonResetTimeOffset", "-5:30"]] },
        { t => t.dpRepairItemNos, new[] { 8, 0, 7 }, [["DungeonPointRepairItem", "8"], ["DungeonPointRepairItem"], ["DungeonPointRepairItem", "7"]] },
        { t => (t.ArousalLimitAchieveNo(9), t.ArousalLimitAchieveNo(10), t.ArousalLimitAchieveNo(20)), (101, 102, 0),
            [["ArousalCountChangeAchieve", "0", "9", "101"], ["ArousalCountChangeAchieve", "10", "19", "102"]] },
        { t => t.DisableTutorialFlow(3), true, [["DisableTutorialFlow_3", "true"]] },
    };

    [Theory, MemberData(nameof(Properties), DisableDiscoveryEnumeration = true)]
    public void NamedConstantsHaveTheirDefaultsAndRules(Func<ConstData, object?> read, object? expected, string[][] rows) =>
        Assert.Equal(expected, read(Load(rows)));

    [Fact]
    public void EveryNamedConstantCanBeReadFromAnEmptyTable()
    {
        var table = new ConstData();
        foreach (var property in typeof(ConstData).GetProperties().Where(p => p.DeclaringType == typeof(ConstData)))
            property.GetValue(table);
    }

    [Fact]
    public void ListsWithGapsFailAndNewTablesAreReadAnew()
    {
        var table = Load(["AutoHpPotionItemNos", "1,2,"], ["AutoSpPotionItemNos", "1"]);
        Assert.Contains("AutoHpPotionItemNos", Assert.Throws<FormatException>(() => table.autoHpPotionItemNos).Message);
        Assert.Same(table.autoSpPotionItemNos, table.autoSpPotionItemNos);
        table.Fill(["AutoSpPotionItemNos", "2"]);
        Assert.Equal([2], table.autoSpPotionItemNos);
    }
}

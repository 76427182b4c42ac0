public class ConstDataTests
{
    static ConstData Load(params string[][] rows)
    {
        var table = new ConstData();
        table.Fill(rows);
        return table;
    }

    sealed class Sample : ConstTable
    {
        public int first => GetValue("X", 7);
        public int gap => GetValue("X", index: 1, 7);
        public int filledGap => GetFilled("X", 1, 7);
        public int third => GetValue("X", index: 2, 7);
        public int beyond => GetValue("X", index: 3, 7);
        public int otherCase => GetValue("x", 7);
        public int? none => GetValueTry<int>("None");
        public int[] all => GetValue("X", new[] { 9 });
        public int[] empty => GetValue("Empty", new[] { 9 });
        public int[] column => Column("X");
        public bool flag => GetValue("Bool", false);
        public bool noFlag => GetValue("Bool", index: 1, false);
        public string text => GetValue("Text", "none");
        public string emptyText => GetValue("Text", index: 1, "none");
        public int noNumber => GetValue("Text", 0);
        public byte tooLarge => GetValue<byte>("Byte", 1);
        public Color color => GetValue("Color", Color.Black);
        public Color noColor => GetValue("Text", Color.Black);
        public Version someVersion => GetValue("Version", new Version(1, 0));
        public Version noVersion => GetValue("Text", new Version(1, 0));
        public Version emptyVersion => GetValue("Empty", new Version(1, 0));
        public Func<string, int> kinds => Each("*Apples", ["Red", "Green"], 3);
    }

    static readonly Sample Table = new();

    static ConstDataTests() => Table.Fill(
        ["X", "5", "", "-3"],
        ["X", "6"],
        ["Bool", " TRUE ", "1"],
        ["Text", "abc"],
        ["Byte", "256"],
        ["Color", "#F00"],
        ["Version", "1.2.3"],
        ["GreenApples", "8"],
        ["Empty"]);

    public static TheoryData<object?, object?> Values => new()
    {
        { (Table.first, Table.third, Table.beyond, Table.otherCase, Table.none), (5, -3, 7, 7, null as int?) },
        { (Table.gap, Table.filledGap), (0, 7) },
        { Table.all, new[] { 5, 0, -3 } },
        { Table.empty, new[] { 9 } },
        { Table.column, new[] { 5, 6 } },
        { Table.flag, true },
        { (Table.text, Table.emptyText), ("abc", "") },
        { (Table.someVersion, Table.noVersion, Table.emptyVersion), (new Version(1, 2, 3), new Version(0, 0, 0), new Version(1, 0)) },
        { (Table.color, Table.noColor), (new Color(1, 0, 0), Color.Black) },
        { (Table.kinds("Red"), Table.kinds("Green")), (3, 8) },
        { Table.FindList("X").Count, 2 },
        { Table.TryFind("None").const_name, "None" },
        { Table.Find("None"), null },
    };

    [Theory, MemberData(nameof(Values))]
    public void ConstantsAreReadInRequestedType(object? value, object? expected) => Assert.Equal(expected, value);

    [Fact]
    public void ConstantOfWrongTypeFailsWithItsName()
    {
        Assert.Contains("Text", Assert.Throws<FormatException>(() => Table.noNumber).Message);
        Assert.Throws<FormatException>(() => Table.noFlag);
        Assert.Throws<OverflowException>(() => Table.tooLarge);
    }

    [Fact]
    public void RepeatedConstantLookupAllocatesNoMemory()
    {
        long Measure()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 100; i++)
                _ = Table.third + (Table.flag ? 1 : 0);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Measure();
        Assert.Equal(0, Measure());
    }

    sealed class Twice : ConstTable
    {
        public int most => GetValue("Most", 5);
        public int mostElsewhere => GetValue("Most", 6);
    }

    [Fact]
    public void ConstantWithTwoDefaultsIsRefused() => Assert.Contains("Most", Assert.Throws<System.Reflection.TargetInvocationException>(ConstTable.DeclaredBy<Twice>).InnerException!.Message);

    [Fact]
    public void NumberFormatOfCategoryCannotEnableWhatGeneralFormatDisables()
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
    public void EveryNamedConstantCanBeReadFromAnEmptyTable() => Assert.NotEmpty(ConstTable.DeclaredBy<ConstData>());

    [Fact]
    public void EmptyValueInNumberListFailsAndReloadedTableIsReadAgain()
    {
        var table = Load(["AutoHpPotionItemNos", "1,2,"], ["AutoSpPotionItemNos", "1"]);
        Assert.Contains("AutoHpPotionItemNos", Assert.Throws<FormatException>(() => table.autoHpPotionItemNos).Message);
        Assert.Same(table.autoSpPotionItemNos, table.autoSpPotionItemNos);
        table.Fill(["AutoSpPotionItemNos", "2"]);
        Assert.Equal([2], table.autoSpPotionItemNos);
    }
}

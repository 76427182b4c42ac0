public class ConstDataTests
{
    private static ConstData Load(params string[][] rows)
    {
        var table = new ConstData();
        table.Create(ConstFile.Of(rows));
        return table;
    }

    private static readonly ConstData Table = Load(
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
}

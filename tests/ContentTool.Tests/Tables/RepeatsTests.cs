/*
 * Checks how Repeats.Unroll turns a row with a #repeat cell into several rows. In "3 x 7" the
 * first number is the count of rows and the second the days between them. The files are built in
 * memory and the context is null, so these cases must not need one.
 */
using ContentTool.Build;

namespace ContentTool.Tables;

public class RepeatsTests
{
    [Fact]
    public void RepeatedTableRowsGetLaterDatesAndHigherNumbers()
    {
        // "12+10" starts at 12 and grows by 10 per row: 12, 22, 32. "1 + 1 is two" has spaces and
        // more text, so it stays as it is. A row with an empty #repeat appears once.
        var file = new TsvFile { Name = "events.tsv", Columns = ["no", "room", "name", "start", "#repeat"], Rows =
        [
            new(2, ["1+1", "12+10", "1 + 1 is two", "2026/12/27 04:00:00", "3 x 7"]), new(3, ["9", "95", "Once", "2027/01/01 00:00:00", ""]),
        ] };
        Assert.Equal(
        [
            "1|12|1 + 1 is two|2026/12/27 04:00:00", "2|22|1 + 1 is two|2027/01/03 04:00:00", "3|32|1 + 1 is two|2027/01/10 04:00:00", "9|95|Once|2027/01/01 00:00:00",
        ], Repeats.Unroll(null!, file).Rows.Select(row => string.Join('|', row.Cells[..4])));
    }

    [Fact]
    public void RepeatedTableRowsAdvanceDatesInEveryFormat()
    {
        // The number 20269999 has eight digits like a date but no month 99, so it must not move.
        // Inside a list only "70+1" grows, to 71.
        var file = new TsvFile { Name = "cups.tsv", Columns = ["day", "rounds", "number", "gifts", "#repeat"], Rows =
        [
            new(2, ["20261228", "2026/12/28-20:00, 2026/12/28-20:30; 2026/12/30-21:00, 2026/12/30-21:30", "20269999", "60, 5; 70+1, 1", "2 x 7"]),
        ] };
        Assert.Equal(["20270104", "2027/01/04-20:00, 2027/01/04-20:30; 2027/01/06-21:00, 2027/01/06-21:30", "20269999", "60, 5; 71, 1"], Repeats.Unroll(null!, file).Rows[1].Cells[..4]);
    }
}

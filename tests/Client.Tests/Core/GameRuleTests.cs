/*
 * Checks rules that depend on the game's constants, and helpers that format durations, numbers and
 * weekdays. Load fills the global constant table with rows made of a name and its values. Dispose
 * empties it again, because the table outlives a test and some tests rely on a constant being
 * absent.
 */
using Rules = Morvik.CommonUtil;

[Collection("engine")]
public class GameRuleTests : IDisposable
{
    static void Load(params string[][] rows) => GlobalResources.instance.constData.Fill(rows);

    public void Dispose()
    {
        GlobalResources.instance.constData.Clear();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void CommaSeparatedNumberConstantsAreReadAsList()
    {
        Assert.False(Rules.isNeedDravonoAccountNPC(12));
        // The two lists are read differently. In the first, 12 with a space before it does not
        // match; in the second, 7 matches despite its space and "x" counts as 0.
        Load(["NeedDravonoAccountNPC", "11, 12,,15"], ["NotDispLobbyFieldNo", " 7,x"]);
        Assert.Equal([11, 15], new[] { 11, 12, 15 }.Where(Rules.isNeedDravonoAccountNPC));
        Assert.Equal([0, 7], new[] { 0, 7, 8 }.Where(Rules.CheckTutorialMap));
    }

    [Fact]
    public void RecruitmentPowerRangeFollowsOwnCombatPower()
    {
        // Called before the constant is loaded, so this is the result without it. The row loaded
        // next changes both numbers.
        Assert.Equal((11100, 2500), Rules.CalcRecruitmentCombatRange(12345));
        Load(["CalcRecruitmentParam", "1000", "2", "100"]);
        Assert.Equal((0, 26000), Rules.CalcRecruitmentCombatRange(12345));
    }

    /// <summary>
    /// 3725 seconds are 1 hour, 2 minutes and 5 seconds: the hour is either counted as 60 minutes
    /// or dropped. Whole days are dropped even with hours, so a day and 61 seconds gives 01:01.
    /// </summary>
    [Theory]
    [InlineData(3725, true, "62:05")]
    [InlineData(3725, false, "02:05")]
    [InlineData(86400 + 61, true, "01:01")]
    public void DurationsAreShownInMinutesAndSeconds(float seconds, bool withHours, string text) =>
        Assert.Equal(text, Rules.TimeMinutesToText(seconds, withHours));

    [Fact]
    public void ColumnWidthFollowsLongestNumberOrText()
    {
        // With separators 12345 is written 12,345, which takes 6 characters.
        Assert.Equal((5, 6), (Rules.MaxNumberDigitCount(0, 5, 12345), Rules.MaxNumberDigitCount(withConnma: true, 0, 5, 12345)));
        Assert.Equal((4, 1, 7), (Rules.MaxNumberDigitCount(1000), Rules.MaxNumberDigitCount(0), Rules.MaxNumberDigitCount(9_999_999)));
        Assert.Equal((2, 0), (Rules.MaxStringLength("a", null, "bb"), Rules.MaxStringLength()));
    }

    [Fact]
    public void WeekdayNumbersConvertToWeekdayNames()
    {
        StringTable.SetStringTable(StringTable.TableData.WeekName_Saturday, "Sat");
        // DayOfWeek.Saturday has the value 6 but the plain number is 7, so the numbers run one
        // higher than the enum. 0 and 8 lie outside the week and give an empty text.
        Assert.Equal(("Sat", "Sat", "", ""), (Rules.GetWeekName(DayOfWeek.Saturday), Rules.GetWeekName(7), Rules.GetWeekName(0), Rules.GetWeekName(8)));
        StringTable.WordingDataDictionary.Clear();
    }
}

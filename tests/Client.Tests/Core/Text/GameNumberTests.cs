/*
 * Checks how numbers, ranges, bonuses and units become display text. Most cases go through
 * Decoration or GetText, whose three flags switch digit grouping, shortening to K, M or B, and
 * colour tags. Whole and decimal numbers follow different rules for rounding, signs and trailing
 * spaces, so they have separate tables. Expected texts depend on the culture set in the
 * constructor and, for units, on entries written to the shared string table.
 */
using System.Globalization;
using SystemExtension.GameNumber;

[Collection("engine")]
public class GameNumberTests
{
    /// <summary>
    /// Fixes the comma as group separator and the point as decimal separator, whatever the
    /// machine's settings.
    /// </summary>
    public GameNumberTests() => CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

    /// <summary>
    /// Shortened whole numbers are rounded down, not to the nearest: 999999 gives 999.99K, and
    /// -1234567 gives -1.24M because down means away from zero there. Below 1000 a trailing space
    /// takes the place of the unit letter. Colours begin at 100000 and change at 1, 10 and 100
    /// million; the negative case stays uncoloured, and the unit letter stands outside the tag.
    /// </summary>
    [Theory]
    [InlineData(0, true, false, false, "0")]
    [InlineData(0, true, true, false, "0 ")]
    [InlineData(1234567, true, false, false, "1,234,567")]
    [InlineData(-1234567, false, false, false, "-1234567")]
    [InlineData(999, true, true, false, "999 ")]
    [InlineData(1000, true, true, false, "1.00K")]
    [InlineData(999999, true, true, false, "999.99K")]
    [InlineData(1000000, true, true, false, "1.00M")]
    [InlineData(1000000000000, true, true, false, "1,000.00B")]
    [InlineData(1000000000000, false, true, false, "1000.00B")]
    [InlineData(-1234567, true, true, true, "-1.24M")]
    [InlineData(long.MinValue, false, true, false, "-9223372036.86B")]
    [InlineData(99999, false, false, true, "99999")]
    [InlineData(100000, false, false, true, "<color=#4cccffff>100000</color>")]
    [InlineData(1234567, true, true, true, "<color=#ffff00ff>1.23</color>M")]
    [InlineData(10000000, false, false, true, "<color=#9acd32ff>10000000</color>")]
    [InlineData(100000000, false, true, true, "<color=#ff0000ff>100.00</color>M")]
    public void WholeNumbersAreFormattedForDisplay(long value, bool isDigit, bool isShrink, bool isColor, string text) =>
        Assert.Equal(text, value.Decoration(isDigit, isShrink, isColor));

    /// <summary>
    /// Decimals are rounded to the nearest instead, so 999999 gives 1,000.00K. Small values get no
    /// trailing space, and -5000 is not shortened despite the flag.
    /// </summary>
    [Theory]
    [InlineData(1234.567, true, false, false, "1,234.57")]
    [InlineData(12.5, true, true, false, "12.50")]
    [InlineData(999999, true, true, false, "1,000.00K")]
    [InlineData(-5000, false, true, true, "-5000.00")]
    [InlineData(2500000, true, true, true, "<color=#ffff00ff>2.50</color>M")]
    public void DecimalNumbersAreFormattedForDisplay(double value, bool isDigit, bool isShrink, bool isColor, string text) =>
        Assert.Equal(text, value.Decoration(isDigit, isShrink, isColor));

    [Fact]
    public void CampaignBonusIsShownBesideNormalAmount()
    {
        // 101 × 1.5 = 151.5, and the fraction is dropped for whole numbers. A factor of 1.0 shows
        // the normal amount alone.
        Assert.Equal("101→<color=orange>151</color>", 101L.GetText(1.5, true, false, false));
        Assert.Equal("101", 101L.GetText(1.0, true, false, false));
        Assert.Equal("2.50→<color=orange>3</color>", 2.5.GetText(3L, true, false, false));
        Assert.Equal("5", 5L.GetText(5L, 1.0, true, false, false));
        // A range whose ends are equal shrinks to one number, as above; here the space that stands
        // for 5's missing unit is non-breaking.
        Assert.Equal("5\u00A0～1.00K", 5L.GetText(1000L, 1.0, true, true, false));
        // Both ends are multiplied and cut: 1.5 gives 1 and 4.5 gives 4. The decimal range below
        // keeps its fractions and has no arrow.
        Assert.Equal("1～3\n→<color=orange>1～4</color>", 1L.GetText(3L, 1.5, true, false, false));
        Assert.Equal("1.00～3.00\n<color=orange>1.50～4.50</color>", 1.0.GetText(3.0, 1.5, true, false, false));
    }

    [Fact]
    public void CampaignBonusesApplyToTheirRewardTypes()
    {
        // Four different factors show whether a method picks the wrong field: 10 must become 20,
        // 30, 40 and 50. The reward below adds its amounts instead, giving 11, 12 and 13.
        var element = new RoutineCampaignElement { expMagnification = 2, jexpMagnification = 3, moneyMagnification = 4, dpMagnification = 5 };
        var reward = new QuestCampaignReward { exp = 1, jexp = 2, money = 3 };
        // Cuts out the raised amount after the arrow. Text without an arrow makes the index fail,
        // so a missing bonus cannot pass unnoticed.
        string Raised(string text) => text.Split("→<color=orange>")[1].Replace("</color>", "").Trim();

        Assert.Equal(["20", "30", "40", "50"], new[] { 10.ExpText(element), 10.JexpText(element), 10.MoneyText(element), 10.DpText(element) }.Select(Raised));
        Assert.Equal(["11", "12", "13"], new[] { 10.ExpText(reward), 10.JexpText(reward), 10.MoneyText(reward) }.Select(Raised));
        // A plain number as argument is added to the amount, 10 + 5, and only the sum is shown.
        Assert.Equal(["15 ", "15 ", "15 "], [10.ExpText(5), 10.JexpText(5), 10.MoneyText(5)]);
        // The cast selects the campaign overload, since a bare null would not say which one is
        // meant.
        Assert.Equal("10 ", 10L.ExpText((RoutineCampaignElement?)null));
        Assert.Equal("10 ", 10L.ExpText(default(QuestCampaignReward)));
        Assert.Equal("1～2", new ValueRangeInt(1, 2).DpText(null));
        Assert.Equal("1～2\n→<color=orange>5～10</color>", (1L, 2L).DpText(element));
    }

    [Fact]
    public void NumbersAreShownWithTheirUnits()
    {
        StringTable.SetStringTable(StringTable.TableData.StatusMainUI39, "EXP");
        StringTable.SetStringTable(StringTable.TableData.ParamName_PaidGem, "paid gems");
        StringTable.SetStringTable(StringTable.TableData.ParamName_SkillPoint, "Skill points");
        // The first non-breaking space is the one that stands for the missing unit letter, the
        // second separates the number from its unit.
        Assert.Equal("999\u00A0\u00A0EXP", 999.ExpText().ExpPrefixed());
        Assert.Equal("1 000\u00A0GP", "1 000".GpPrefixed());
        Assert.Equal("5\u00A0paid gems", 5.PaidGemCountText().PaidGemPrefixed());
        // Spaces inside the unit's name also become non-breaking, so the text cannot wrap there.
        Assert.Equal("Skill\u00A0points\u00A0+1,000", 1000.SkillPtCountText());
        Assert.Equal("Key\u00A0x\u00A02→<color=orange>1</color>", "Key".KeyCountText(2, 1));
        Assert.Equal("Key\u00A0x\u00A02", "Key".KeyCountText(2));
    }

    [Fact]
    public void StatusValuesAreFormattedForDisplay()
    {
        Assert.Equal(("999", "1.50K", "1,500"), (999.AtkText(), 1500L.DefText(), 1500.StatusText()));
        // StatusText takes a value already in percent, StatusPercent a fraction: 0.125 × 100 =
        // 12.5.
        Assert.Equal(("12.50%", "12.50%"), (12.5f.StatusText(), 0.125f.StatusPercent()));
        Assert.Equal(("-", "1.50"), ((-1f).EquipRankText(), 1.5.EquipRankText()));
        // 0.5 × 255 = 127.5 is rounded up to 128, hex 80. The alpha value is left out.
        Assert.Equal("#FF8000", new Color(1, 0.5f, 0, 0).ToTag());
    }

    /// <summary>
    /// Zero means that an end is not set: an unset minimum shows as 1, an unset maximum leaves the
    /// range open, and with neither the text is empty. Equal ends are shown once.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "", "")]
    [InlineData(0, 500, "1～500", "1～500.00")]
    [InlineData(500, 0, "500～ ", "500.00～ ")]
    [InlineData(5, 5, "5", "5.00")]
    [InlineData(5, 1000, "5～1,000", "5.00～1,000.00")]
    public void NumberRangesAreFormattedForDisplay(int min, int max, string whole, string fraction)
    {
        Assert.Equal(whole, GameNumberUtil.RangeNumberText(min, max, true, false, false));
        // Casting one argument selects the overload for decimals.
        Assert.Equal(fraction, GameNumberUtil.RangeNumberText((double)min, max, true, false, false));
    }

    /// <summary>
    /// Here null, not zero, marks a missing end; a missing minimum is shown as zero time. 25 hours
    /// run over into a day, written 1.01:00:00.
    /// </summary>
    [Theory]
    [InlineData(null, null, "")]
    [InlineData(1, null, "01:00:00～ ")]
    [InlineData(null, 25, "00:00:00～1.01:00:00")]
    [InlineData(1, 2, "01:00:00～02:00:00")]
    [InlineData(2, 2, "02:00:00")]
    public void TimeRangesAreFormattedForDisplay(int? min, int? max, string text) =>
        Assert.Equal(text, new ValueRangeTimeSpan(Hours(min), Hours(max)).ToString());

    static TimeSpan? Hours(int? hours) => hours is null ? null : TimeSpan.FromHours(hours.Value);
}

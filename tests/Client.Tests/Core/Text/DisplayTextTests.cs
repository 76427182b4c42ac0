/*
 * Compares display texts for ranks, login state, dates, time spans, status names and filters with
 * expected strings. The constructor first fills the string table with short, distinct texts, so a
 * result shows which entry was used. The texts are built only when the test reads the table of
 * rows, after that setup.
 */
using Morvik;
using static StringTable.TableData;

public sealed class DisplayTextTests : EngineTest
{
    public DisplayTextTests()
    {
        StringTable.SetStringTable(CommonFormat_ddhhmmss, "{0}d{1}h{2}m{3}s");
        StringTable.SetStringTable(CommonFormat_hhmmss, "{0}h{1}m{2}s");
        StringTable.SetStringTable(CommonFormat_mmss, "{0}m{1}s");
        StringTable.SetStringTable(CommonFormat_ss, "{0}s");
        StringTable.SetStringTable(Common_Rank_Show, "Rank {0}");
        StringTable.SetStringTable(PartyMemberInfoUI1, "away");
        StringTable.SetStringTable(PartyMemberInfoUI2, "auto");
        StringTable.SetStringTable(FilterName_All, "All");
        StringTable.SetStringTable(FilterName_Gender2, "Women");
        StringTable.SetStringTable(CorrectionEffectUI160, "Spears");
    }

    /// <summary>
    /// The actual text comes first, the expected one second. Time spans pick a format by their
    /// largest unit and never fall below one second: 0.4 and -9 seconds both give 1s. 43200 + 86400
    /// seconds is noon of the second day, so a time zone shift of a few hours would not change the
    /// date. Unknown values fall back, to All for filters and to an empty name for a status.
    /// </summary>
    public static TheoryData<string?, string?> Texts => new()
    {
        { DataUtil.RankText(-3), "Rank -" },
        { DataUtil.RankText(1), "Rank 1" },
        { DataUtil.CreateUserLoginText(false, 3, 1), "away" },
        { DataUtil.CreateUserLoginText(true, 3, 1), "ch3 auto" },
        { DataUtil.CreateUserLoginText(true, 3, 2), "ch3" },
        { DataUtil.TextVerticalConvert("abc"), "a\nb\nc" },
        { DataUtil.TextVerticalConvert(null), null },
        { DataUtil.StatusShortName(InventoryListResponsePacket.RandomStatusType.STATUS_TYPE_SPEAR_RESIST), "Spears" },
        { DataUtil.StatusShortName((InventoryListResponsePacket.RandomStatusType)38), "" },
        { DateUtil.DateTextFromSeconds(43200 + 86400), "1970/01/02" },
        { DateUtil.TimeSpanToText(new(1, 0, 0, 0)), "1d0h0m0s" },
        { DateUtil.TimeSpanToText(new(2, 3, 4)), "2h3m4s" },
        { DateUtil.TimeSpanToText(new(0, 59, 59)), "59m59s" },
        { DateUtil.TimeSpanToText(TimeSpan.FromSeconds(0.4)), "1s" },
        { DateUtil.TimeSpanToText(TimeSpan.FromSeconds(-9)), "1s" },
        { FilterUtil.Gender.FilterTitle((FilterUtil.Gender.FilterType)5), "All" },
        { FilterUtil.Gender.SortTitle("Women").ToString(), "Female" },
        { FilterUtil.Gender.SortTitle("Cats").ToString(), "All" },
    };

    /// <summary>
    /// A plain fact is used because member data for a theory would be evaluated before the
    /// constructor has set the strings.
    /// </summary>
    [Fact]
    public void RanksTimesAndStatusNamesAreFormattedAsText() => Assert.All(Texts, row => Assert.Equal(row.Data.Item2, row.Data.Item1));
}

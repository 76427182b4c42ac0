/*
 * Names the sort orders and converts between them and their translated titles.
 */
namespace Morvik;

public static partial class SortUtil
{
    /// <summary>
    /// The position of a name determines its title, so reordering the names would mix up the
    /// titles.
    /// </summary>
    public enum SortType
    {
        Default,
        Name,
        LvAsc,
        LvDesc,
        Job,
        id,
        LoginAsc,
        LoginDesc,
        RareAsc,
        RareDesc,
        RankingEntryAsc,
        RankingEntryDesc,
        NicePointAsc,
        NicePointDesc,
    }

    public static string[] SortTitles(IEnumerable<SortType> types) =>
        [.. types.Where(Enum.IsDefined).Select(SortTitle)];

    /// <summary>
    /// Keys count from 1: Name, which is 1, uses "SortName2". An undefined value gets the title of
    /// Default, "SortName1".
    /// </summary>
    public static string SortTitle(SortType type) => StringTable.GetStringTable($"SortName{(Enum.IsDefined(type) ? (int)type : 0) + 1}");

    /// <summary>The kind that a drop-down's title stands for.</summary>
    public static SortType SortTitle(string name) => Enum.GetValues<SortType>().FirstOrDefault(type => SortTitle(type) == name);
}

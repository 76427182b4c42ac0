namespace Morvik;

public static partial class SortUtil
{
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

    // In the language of the first use; the drop-downs turn the chosen title back into its kind.
    private static readonly string[] sortTitles =
        [.. Enum.GetValues<SortType>().Select(type => StringTable.GetStringTable($"SortName{(int)type + 1}"))];

    public static string[] SortTitles(IEnumerable<SortType> types) =>
        [.. types.Where(Enum.IsDefined).Select(SortTitle)];

    public static string SortTitle(SortType type) => sortTitles[Enum.IsDefined(type) ? (int)type : 0];

    public static SortType SortTitle(string name) => (SortType)Math.Max(0, Array.IndexOf(sortTitles, name));
}

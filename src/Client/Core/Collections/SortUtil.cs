namespace Morvik;

public static class SortUtil
{
    /// <summary>
    /// Sorts items by a number. The parameter isSameChange has no effect: the order of items with equal numbers is undefined in any case.
    /// </summary>
    public static void SortNumberAsc<T>(T[] items, Func<T, int> func, bool isSameChange) => items.AsSpan().Sort(By(func));

    public static void SortNumberAsc<T>(List<T> items, Func<T, int> func, bool isSameChange) => items.Sort(By(func));

    public static void SortNumberDesc<T>(T[] items, Func<T, int> func, bool isSameChange) => items.AsSpan().Sort(Down(func));

    public static void SortNumberDesc<T>(List<T> items, Func<T, int> func, bool isSameChange) => items.Sort(Down(func));

    public static void SortString<T>(T[] items, Func<T, string?> func) => items.AsSpan().Sort(By(func));

    public static void SortString<T>(List<T> items, Func<T, string?> func) => items.Sort(By(func));

    /// <summary>Sorts items by date, the latest first. "Asc" (ascending) in the name refers to the age, not to the date.</summary>
    public static void SortDateAsc<T>(T[] items, Func<T, DateTime> func) => items.AsSpan().Sort(Down(func));

    public static void SortDateAsc<T>(List<T> items, Func<T, DateTime> func) => items.Sort(Down(func));

    public static void SortDateDesc<T>(T[] items, Func<T, DateTime> func) => items.AsSpan().Sort(By(func));

    public static void SortDateDesc<T>(List<T> items, Func<T, DateTime> func) => items.Sort(By(func));

    static Comparison<T> By<T, TKey>(Func<T, TKey> key) => (a, b) => Comparer<TKey>.Default.Compare(key(a), key(b));

    static Comparison<T> Down<T, TKey>(Func<T, TKey> key) => (a, b) => Comparer<TKey>.Default.Compare(key(b), key(a));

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

    public static string SortTitle(SortType type) => StringTable.GetStringTable($"SortName{(Enum.IsDefined(type) ? (int)type : 0) + 1}");

    /// <summary>Sort type whose title in the drop-down list is the given text.</summary>
    public static SortType SortTitle(string name) => Enum.GetValues<SortType>().FirstOrDefault(type => SortTitle(type) == name);
}

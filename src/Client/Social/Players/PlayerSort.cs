using static PlayerSort.SortType;
using static StringTable.TableData;

public static class PlayerSort
{
    public enum SortType
    {
        None,
        ENTRY,
        LAST_LOGIN,
        NAME,
        LV_ASCENDING,
        LV_DESCENDING,
        JOB,
    }

    public static string ConvertTypeToName(SortType type) => type switch
    {
        ENTRY => StringTable.GetStringTable(FriendSearchUI8),
        LAST_LOGIN => StringTable.GetStringTable(FriendSearchUI9),
        NAME => StringTable.GetStringTable(FriendSearchUI4),
        LV_ASCENDING => StringTable.GetStringTable(BlackListSearchUI4),
        LV_DESCENDING => StringTable.GetStringTable(BlackListSearchUI5),
        JOB => StringTable.GetStringTable(FriendSearchUI5),
        _ => "",
    };

    public static List<string> ConvertTypesToNames(IEnumerable<SortType> types) => [.. types.Select(ConvertTypeToName)];

    /// <summary>Compares two players for sorting. The result is below 0 if the first player comes first.</summary>
    public static int Sort(SortType type, PlayerListData a, PlayerListData b) => type switch
    {
        ENTRY => a.default_index.CompareTo(b.default_index),
        LAST_LOGIN => CompareLogin(a, b),
        NAME => string.CompareOrdinal(a.inCharaName, b.inCharaName),
        LV_ASCENDING => a.inLevel.CompareTo(b.inLevel),
        LV_DESCENDING => b.inLevel.CompareTo(a.inLevel),
        JOB => a.inJobNo.CompareTo(b.inJobNo),
        _ => 0,
    };

    // Players who are online come first, and among them those who are not on auto-play. Offline players follow, sorted by their last login.
    static int CompareLogin(PlayerListData a, PlayerListData b)
    {
        var order = b.inLogined.CompareTo(a.inLogined);
        if (order == 0 && a.inLogined)
            order = a.autohunt_flag.CompareTo(b.autohunt_flag);
        return order != 0 ? order : b.login_date.CompareTo(a.login_date);
    }
}

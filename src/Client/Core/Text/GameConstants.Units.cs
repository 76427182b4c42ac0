/*
 * Holds the short labels and names for currencies, points and counts. Labels that are the same in
 * all languages are constants, and the others are looked up in the string table at each access, so
 * they follow its current content.
 */
using static StringTable;

public static partial class GameConstants
{
    /// <summary>
    /// Prevents a line break between the two texts it joins.
    /// </summary>
    public const string nonBreakSpace = "\u00A0";
    public const string campainColor = "orange";

    public const string goldPrefix = "G";
    public const string dpPrefix = "DP";
    public const string guildPointPrefix = "GP";
    public const string upgradePointPrefix = "pt";
    public const string countPrefix = "x";
    public static string expPrefix => GetStringTable(TableData.StatusMainUI39);
    public static string jexpPrefix => GetStringTable(TableData.StatusMainUI40);
    public static string recyclePointPrefix => GetStringTable(TableData.RecyclePointSuffix);
    public static string freeGemName => GetStringTable(TableData.ParamName_FreeGem);
    public static string paidGemName => GetStringTable(TableData.ParamName_PaidGem);
    public static string gachaTicketName => GetStringTable(TableData.ParamName_GachaTicket);
}

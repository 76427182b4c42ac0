namespace SystemExtension.GameNumber;

public static partial class Extension
{
    public static string GpText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isGpDigit, isGpShrink, isGpColor);

    public static string UgText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isUgDigit, isUgShrink, isUgColor);

    public static string RpText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isRpDigit, isRpShrink, isRpColor);

    public static string GpPrefixed(this string text) => WithUnit(text, GameConstants.guildPointPrefix);

    public static string UgPrefixed(this string text) => WithUnit(text, GameConstants.upgradePointPrefix);

    public static string RpPrefixed(this string text) => WithUnit(text, GameConstants.recyclePointPrefix);

    public static string FreeGemPrefixed(this string text) => WithUnit(text, GameConstants.freeGemName);

    public static string PaidGemPrefixed(this string text) => WithUnit(text, GameConstants.paidGemName);

    public static string TicketPrefixed(this string text) => WithUnit(text, GameConstants.gachaTicketName);

    static string WithUnit(string text, string unit) => text + GameConstants.nonBreakSpace + unit;
}

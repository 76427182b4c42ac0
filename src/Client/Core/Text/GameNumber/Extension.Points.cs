/*
 * Formats guild, upgrade and recycle points with their switches, and attaches units to amounts
 * that are already text. Despite their names, GpPrefixed, UgPrefixed and RpPrefixed put the unit
 * after the amount, while gems and tickets go through Named, where the language sets the order.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// Goes straight to NumberText, so no campaign amount is ever added.
    /// </summary>
    public static string GpText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isGpDigit, isGpShrink, isGpColor);

    public static string UgText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isUgDigit, isUgShrink, isUgColor);

    public static string RpText<T>(this T value) where T : IBinaryInteger<T> =>
        value.NumberText(isRpDigit, isRpShrink, isRpColor);

    public static string GpPrefixed(this string text) => WithUnit(text, GameConstants.guildPointPrefix);

    public static string UgPrefixed(this string text) => WithUnit(text, GameConstants.upgradePointPrefix);

    public static string RpPrefixed(this string text) => WithUnit(text, GameConstants.recyclePointPrefix);

    public static string FreeGemPrefixed(this string text) => text.Named(GameConstants.freeGemName);

    public static string PaidGemPrefixed(this string text) => text.Named(GameConstants.paidGemName);

    public static string TicketPrefixed(this string text) => text.Named(GameConstants.gachaTicketName);

    /// <summary>
    /// Combines an amount with the name of its unit, in the order of the player's language. Short units such as G always follow the amount.
    /// </summary>
    public static string Named(this string amount, string name) => string.Format(StringTable.AmountAndName.ToNonBreak(), amount, name);

    /// <summary>
    /// The non-breaking space keeps the unit on the same line as the end of the amount. Spaces
    /// inside the amount itself are left as they are.
    /// </summary>
    static string WithUnit(string text, string unit) => text + GameConstants.nonBreakSpace + unit;
}

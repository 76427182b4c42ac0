/*
 * Formats whole-number counts of any integer type by converting them to long and passing them to
 * Decoration. DigitText fixes the switches to separators only, and the texts for gems, tickets,
 * items, levels and points build on it, so a change there reaches them all.
 */
using SystemExtension.String;
using static StringTable;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// Five names give the first four followed by ", …", while exactly four are listed without the
    /// ellipsis.
    /// </summary>
    const int MostNames = 4;

    public static string NumberText<T>(this T value, bool isDigit, bool isShrink, bool isColor) where T : IBinaryInteger<T> =>
        Long(value).Decoration(isDigit, isShrink, isColor);

    public static string DigitText<T>(this T value) where T : IBinaryInteger<T> => value.NumberText(true, false, false);

    public static string FreeGemCountText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string PaidGemCountText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string TicketCountText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string ItemCountText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string CpText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string LvText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    /// <summary>
    /// The plus sign is part of the text, so the value is meant as a gain: 3 gives the name
    /// followed by "+3".
    /// </summary>
    public static string StatusPtCountText<T>(this T value) where T : IBinaryInteger<T> =>
        $"{GetStringTable(TableData.ParamName_StatusPoint)} +{value.DigitText()}".ToNonBreak();

    public static string SkillPtCountText<T>(this T value) where T : IBinaryInteger<T> =>
        $"{GetStringTable(TableData.ParamName_SkillPoint)} +{value.DigitText()}".ToNonBreak();

    public static string KeyCountText(this string text, long count) =>
        $"{text} {GameConstants.countPrefix} {count.DigitText()}".ToNonBreak();

    /// <summary>
    /// GetText adds the arrow and the reduced count in the campaign colour, as in "5→3". If both
    /// counts are equal, only one is shown.
    /// </summary>
    public static string KeyCountText(this string text, long count, long reducedCount) =>
        $"{text} {GameConstants.countPrefix} {count.GetText(reducedCount, true, false, false)}".ToNonBreak();

    /// <summary>The first names of a list, so that a question about many things still fits on the screen.</summary>
    public static string FirstNames(this IReadOnlyCollection<string?> names) =>
        string.Join(", ", names.Take(MostNames)) + (names.Count > MostNames ? ", …" : "");

    /// <summary>
    /// Values outside the range of long are clamped instead of throwing or wrapping, so
    /// ulong.MaxValue becomes long.MaxValue.
    /// </summary>
    static long Long<T>(T value) where T : IBinaryInteger<T> => long.CreateSaturating(value);
}

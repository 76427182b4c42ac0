/*
 * Formats EXP amounts and ranges with the EXP switches. A routine campaign multiplies the amount,
 * a quest reward adds a fixed bonus, and a plain added amount is merged into the total without a
 * trace.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    public static string CreateExpText(this long value, double ratio) =>
        value.GetText(ratio, isExpDigit, isExpShrink, isExpColor);

    /// <summary>
    /// Each limit is multiplied and rounded down on its own: 10 to 15 at 1.5 becomes 15 to 22.
    /// </summary>
    public static string CreateExpText(this (long min, long max) range, double ratio) =>
        range.min.GetText(range.max, ratio, isExpDigit, isExpShrink, isExpColor);

    public static string ExpText<T>(this T value) where T : IBinaryInteger<T> => Long(value).CreateExpText(1);

    public static string ExpText<T>(this T value, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        Long(value).CreateExpText(element?.expMagnification ?? 1);

    /// <summary>
    /// The bonus is added, not multiplied: 100 with a reward of 50 shows 100, an arrow and 150. A
    /// bonus of 0 leaves the plain amount.
    /// </summary>
    public static string ExpText<T>(this T value, QuestCampaignReward reward) where T : IBinaryInteger<T> =>
        Long(value).GetText(Long(value) + reward.exp, isExpDigit, isExpShrink, isExpColor);

    /// <summary>
    /// Shows only the sum, so 100 and 50 give 150 without an arrow.
    /// </summary>
    public static string ExpText<T>(this T value, long added) where T : IBinaryInteger<T> =>
        (Long(value) + added).CreateExpText(1);

    public static string ExpText<T>(this (T min, T max) range, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        (Long(range.min), Long(range.max)).CreateExpText(element?.expMagnification ?? 1);

    public static string ExpText(this ValueRangeInt range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).ExpText(element);

    public static string ExpText(this ValueRangeLong range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).ExpText(element);

    public static string ExpPrefixed(this string text) => text.Named(GameConstants.expPrefix).ToNonBreak();
}

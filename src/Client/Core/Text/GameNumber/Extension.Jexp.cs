/*
 * Formats JEXP amounts with their own switches and their own campaign fields, jexpMagnification
 * and reward.jexp. Single values and ranges are widened to long before CreateJexpText applies the
 * ratio, so the limits of a ValueRangeInt are multiplied as long values.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// GetText compares the multiplied amount with the base after rounding down, so a small amount
    /// can hide a campaign: 1 at a ratio of 1.5 stays 1 and gets no arrow.
    /// </summary>
    public static string CreateJexpText(this long value, double ratio) =>
        value.GetText(ratio, isJexpDigit, isJexpShrink, isJexpColor);

    public static string CreateJexpText(this (long min, long max) range, double ratio) =>
        range.min.GetText(range.max, ratio, isJexpDigit, isJexpShrink, isJexpColor);

    public static string JexpText<T>(this T value) where T : IBinaryInteger<T> => Long(value).CreateJexpText(1);

    public static string JexpText<T>(this T value, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        Long(value).CreateJexpText(element?.jexpMagnification ?? 1);

    /// <summary>
    /// Passes the finished total to GetText instead of a ratio, because the reward is a fixed
    /// bonus.
    /// </summary>
    public static string JexpText<T>(this T value, QuestCampaignReward reward) where T : IBinaryInteger<T> =>
        Long(value).GetText(Long(value) + reward.jexp, isJexpDigit, isJexpShrink, isJexpColor);

    public static string JexpText<T>(this T value, long added) where T : IBinaryInteger<T> =>
        (Long(value) + added).CreateJexpText(1);

    public static string JexpText<T>(this (T min, T max) range, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        (Long(range.min), Long(range.max)).CreateJexpText(element?.jexpMagnification ?? 1);

    public static string JexpText(this ValueRangeInt range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).JexpText(element);

    public static string JexpText(this ValueRangeLong range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).JexpText(element);

    /// <summary>
    /// Named decides whether the amount or the unit comes first, depending on the language.
    /// </summary>
    public static string JexpPrefixed(this string text) => text.Named(GameConstants.jexpPrefix).ToNonBreak();
}

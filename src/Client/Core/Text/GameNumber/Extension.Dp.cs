/*
 * Formats DP amounts and ranges with the DP switches. The DpText overloads convert their input to
 * long and end in CreateDpText, which takes the campaign ratio; a ratio of 1 stands for no
 * campaign.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    public static string CreateDpText(this long value, double ratio) =>
        value.GetText(ratio, isDpDigit, isDpShrink, isDpColor);

    public static string CreateDpText(this (long min, long max) range, double ratio) =>
        range.min.GetText(range.max, ratio, isDpDigit, isDpShrink, isDpColor);

    public static string DpText<T>(this T value) where T : IBinaryInteger<T> => Long(value).CreateDpText(1);

    /// <summary>
    /// Without a campaign element the ratio is 1, so no arrow appears. With a ratio of 1.5, 100 is
    /// followed by an arrow and 150.
    /// </summary>
    public static string DpText<T>(this T value, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        Long(value).CreateDpText(element?.dpMagnification ?? 1);

    public static string DpText<T>(this (T min, T max) range, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        (Long(range.min), Long(range.max)).CreateDpText(element?.dpMagnification ?? 1);

    /// <summary>
    /// The limits become a tuple, which selects the generic range overload above.
    /// </summary>
    public static string DpText(this ValueRangeInt range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).DpText(element);

    public static string DpText(this ValueRangeLong range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).DpText(element);

    public static string DpPrefixed(this string text) => $"{text} {GameConstants.dpPrefix}".ToNonBreak();
}

/*
 * Turns a base amount and its campaign amount into one text, with the campaign part in the
 * campaign colour and shown only if it differs from the base. The overloads that take a ratio
 * compute the campaign amounts with GetCampaignValue and pass them to the overloads that take
 * finished amounts. Those format each number with Decoration, and ranges go through Joined.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// Rounds down to a whole amount: 15 at a ratio of 1.5 is 22.5 and becomes 22. A negative
    /// amount moves away from zero, so -15 becomes -23.
    /// </summary>
    public static long GetCampaignValue(this long baseVal, double campaignRatio) => (long)Math.Floor(baseVal * campaignRatio);

    public static double GetCampaignValue(this double baseVal, double campaignRatio) => baseVal * campaignRatio;

    public static string GetText(this long baseVal, bool isDigit, bool isShrink, bool isColor) =>
        baseVal.Decoration(isDigit, isShrink, isColor);

    public static string GetText(this double baseVal, bool isDigit, bool isShrink, bool isColor) =>
        baseVal.Decoration(isDigit, isShrink, isColor);

    public static string GetText(this long baseVal, long campaignVal, bool isDigit, bool isShrink, bool isColor) =>
        baseVal.Decoration(isDigit, isShrink, isColor) + (campaignVal == baseVal ? "" : Raised(campaignVal, isDigit, isShrink));

    public static string GetText(this long baseVal, double campaignRatio, bool isDigit, bool isShrink, bool isColor) =>
        baseVal.GetText(baseVal.GetCampaignValue(campaignRatio), isDigit, isShrink, isColor);

    /// <summary>
    /// The base keeps two decimals while the campaign amount is whole, so 1.5 and 3 give "1.50→3".
    /// </summary>
    public static string GetText(this double baseVal, long campaignVal, bool isDigit, bool isShrink, bool isColor) =>
        baseVal.Decoration(isDigit, isShrink, isColor) + (campaignVal == baseVal ? "" : Raised(campaignVal, isDigit, isShrink));

    /// <summary>
    /// One changed limit is enough to repeat the whole range on a second line.
    /// </summary>
    public static string GetText(
        this long minVal, long maxVal, long campaignMinVal, long campaignMaxVal, bool isDigit, bool isShrink, bool isColor)
    {
        var text = Range(minVal, maxVal);
        if (campaignMinVal != minVal || campaignMaxVal != maxVal)
            text += $"\n→<color={GameConstants.campainColor}>{Range(campaignMinVal, campaignMaxVal)}</color>";
        return text.ToNonBreak();

        string Range(long min, long max) => Joined(min, max, bound => bound.Decoration(isDigit, isShrink, isColor));
    }

    public static string GetText(
        this long minVal, long maxVal, double campaignRatio, bool isDigit, bool isShrink, bool isColor) =>
        minVal.GetText(
            maxVal, minVal.GetCampaignValue(campaignRatio), maxVal.GetCampaignValue(campaignRatio), isDigit, isShrink, isColor);

    /// <summary>
    /// Unlike the overload for whole numbers, this one puts no arrow before the second line and
    /// does not call ToNonBreak.
    /// </summary>
    public static string GetText(
        this double minVal, double maxVal, double campaignMinVal, double campaignMaxVal, bool isDigit, bool isShrink, bool isColor)
    {
        var text = Range(minVal, maxVal);
        return campaignMinVal == minVal && campaignMaxVal == maxVal
            ? text
            : $"{text}\n<color={GameConstants.campainColor}>{Range(campaignMinVal, campaignMaxVal)}</color>";

        string Range(double min, double max) => Joined(min, max, bound => bound.Decoration(isDigit, isShrink, isColor));
    }

    public static string GetText(
        this double minVal, double maxVal, double campaignRatio, bool isDigit, bool isShrink, bool isColor) =>
        minVal.GetText(
            maxVal, minVal.GetCampaignValue(campaignRatio), maxVal.GetCampaignValue(campaignRatio), isDigit, isShrink, isColor);

    /// <summary>
    /// Compares the values, not their texts: 1000 and 1001 both shrink to "1.00K" but still appear
    /// as a range. A limit of 0 is printed as a number here, whereas GameNumberUtil.RangeText takes
    /// it as no limit.
    /// </summary>
    static string Joined<T>(T min, T max, Func<T, string> decorate) where T : INumber<T> =>
        decorate(min) + (min == max ? "" : GameNumberUtil.rangeSign + decorate(max));

    /// <summary>
    /// Switches off the colour for large amounts, because its inner tag would override the campaign
    /// colour.
    /// </summary>
    static string Raised(long campaignVal, bool isDigit, bool isShrink) =>
        $"→<color={GameConstants.campainColor}>{campaignVal.Decoration(isDigit, isShrink, false)}</color>";
}

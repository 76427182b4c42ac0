/*
 * Formats money with the money switches, as a single amount, a range, or an amount raised by a
 * campaign. MoneyText only produces the number; callers add the unit by passing the result to
 * MoneyPrefixed.
 */
using SystemExtension.String;

namespace SystemExtension.GameNumber;

public static partial class Extension
{
    public static string CreateMoneyText(this long value, double ratio) =>
        value.GetText(ratio, isMoneyDigit, isMoneyShrink, isMoneyColor);

    public static string CreateMoneyText(this (long min, long max) range, double ratio) =>
        range.min.GetText(range.max, ratio, isMoneyDigit, isMoneyShrink, isMoneyColor);

    public static string MoneyText<T>(this T value) where T : IBinaryInteger<T> => Long(value).CreateMoneyText(1);

    public static string MoneyText<T>(this T value, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        Long(value).CreateMoneyText(element?.moneyMagnification ?? 1);

    /// <summary>
    /// The arrow and the total appear only if reward.money is not 0, since GetText compares the
    /// total with the base.
    /// </summary>
    public static string MoneyText<T>(this T value, QuestCampaignReward reward) where T : IBinaryInteger<T> =>
        Long(value).GetText(Long(value) + reward.money, isMoneyDigit, isMoneyShrink, isMoneyColor);

    /// <summary>
    /// Use this when the player should see one total; the overload with a reward shows both
    /// amounts.
    /// </summary>
    public static string MoneyText<T>(this T value, long added) where T : IBinaryInteger<T> =>
        (Long(value) + added).CreateMoneyText(1);

    public static string MoneyText<T>(this (T min, T max) range, RoutineCampaignElement? element) where T : IBinaryInteger<T> =>
        (Long(range.min), Long(range.max)).CreateMoneyText(element?.moneyMagnification ?? 1);

    public static string MoneyText(this ValueRangeInt range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).MoneyText(element);

    public static string MoneyText(this ValueRangeLong range, RoutineCampaignElement? element) =>
        (range.minValue, range.maxValue).MoneyText(element);

    /// <summary>
    /// Decoration ends a shrunk amount below 1000 with a space in place of K, M or B. Without the
    /// trim, "500 " would be separated from the unit by two spaces.
    /// </summary>
    public static string MoneyPrefixed(this string text) => $"{text.TrimEnd()} {GameConstants.goldPrefix}".ToNonBreak();
}

// Formats for amounts: whether digits are grouped, whether large numbers are shortened, and whether the colour depends on the size. If one
// of these is switched off for all numbers, the setting for a single kind of number cannot switch it on.
public sealed partial class ConstData
{
    /// <summary>
    /// Works out three switches per kind of number from one constant with three values. The public
    /// properties each pick one switch from a NumberSwitches value, which NumberFormat builds by
    /// combining the constant for that kind with allNumbers. Nothing is stored here, so reading
    /// numberFormatExpDigit evaluates allNumbers and then all three switches for Exp, up to six
    /// lookups.
    /// </summary>
    public bool numberFormatDigit => allNumbers.digit;
    public bool numberFormatShrink => allNumbers.shrink;
    public bool numberFormatColor => allNumbers.color;

    /// <summary>
    /// Read directly, without allNumbers, so switching off NumberFormat does not affect it.
    /// </summary>
    public bool enableShortNumberDigit => GetValue("EnableShortNumberDigit", false);

    public bool numberFormatExpDigit => expNumbers.digit;
    public bool numberFormatExpShrink => expNumbers.shrink;
    public bool numberFormatExpColor => expNumbers.color;

    public bool numberFormatJexpDigit => jexpNumbers.digit;
    public bool numberFormatJexpShrink => jexpNumbers.shrink;
    public bool numberFormatJexpColor => jexpNumbers.color;

    public bool numberFormatMoneyDigit => moneyNumbers.digit;
    public bool numberFormatMoneyShrink => moneyNumbers.shrink;
    public bool numberFormatMoneyColor => moneyNumbers.color;

    public bool numberFormatDpDigit => dpNumbers.digit;
    public bool numberFormatDpShrink => dpNumbers.shrink;
    public bool numberFormatDpColor => dpNumbers.color;

    public bool numberFormatGpDigit => gpNumbers.digit;
    public bool numberFormatGpShrink => gpNumbers.shrink;
    public bool numberFormatGpColor => gpNumbers.color;

    public bool numberFormatUgDigit => ugNumbers.digit;
    public bool numberFormatUgShrink => ugNumbers.shrink;
    public bool numberFormatUgColor => ugNumbers.color;

    public bool numberFormatRpDigit => rpNumbers.digit;
    public bool numberFormatRpShrink => rpNumbers.shrink;
    public bool numberFormatRpColor => rpNumbers.color;

    /// <summary>
    /// The order matches indexes 0, 1 and 2 of the constants. All three are bool, so swapped
    /// arguments would still compile.
    /// </summary>
    readonly record struct NumberSwitches(bool digit, bool shrink, bool color);

    /// <summary>
    /// Passing true for all of allowed lets the constant alone decide. Passing allNumbers here
    /// would recurse without end.
    /// </summary>
    NumberSwitches allNumbers => NumberFormat("NumberFormat", new(true, true, true), new(true, true, true));
    NumberSwitches expNumbers => NumberFormat("NumberFormatExp", allNumbers, new(true, true, false));
    NumberSwitches jexpNumbers => NumberFormat("NumberFormatJexp", allNumbers, new(true, true, false));
    NumberSwitches moneyNumbers => NumberFormat("NumberFormatMoney", allNumbers, new(true, true, false));
    NumberSwitches dpNumbers => NumberFormat("NumberFormatDP", allNumbers, new(true, false, false));
    NumberSwitches gpNumbers => NumberFormat("NumberFormatGP", allNumbers, new(true, false, false));
    NumberSwitches ugNumbers => NumberFormat("NumberFormatUG", allNumbers, new(true, false, false));
    NumberSwitches rpNumbers => NumberFormat("NumberFormatRP", allNumbers, new(true, false, false));

    /// <summary>
    /// For example, if NumberFormat holds true, false, true and NumberFormatMoney has no values,
    /// money gets digit true, shrink false (its lookup is skipped by &amp;&amp;) and color false
    /// from its default.
    /// </summary>
    NumberSwitches NumberFormat(string key, NumberSwitches allowed, NumberSwitches defaults) => new(
        allowed.digit && GetValue(key, index: 0, defaults.digit),
        allowed.shrink && GetValue(key, index: 1, defaults.shrink),
        allowed.color && GetValue(key, index: 2, defaults.color));
}

using System.Globalization;
using KilnEngineExtension.Color;

namespace SystemExtension.GameNumber;

/// <summary>
/// Formats numbers for the player. Most methods have three switches: isDigit adds thousands separators, isShrink shortens to thousands,
/// millions or billions, and isColor colours large amounts.
/// </summary>
public static partial class Extension
{
    const int digitK = 1000;
    const int digitM = 1000000;
    const int digitB = 1000000000;

    static readonly (long threshold, string suffix)[] shrinkParseInfos = [(digitB, "B"), (digitM, "M"), (digitK, "K")];

    static readonly (long threshold, string color)[] digitColorInfos =
        [(100000000, "#ff0000ff"), (10000000, "#9acd32ff"), (1000000, "#ffff00ff"), (100000, "#4cccffff")];

    static CultureInfo? _dateCultureInfo;

    /// <summary>Culture for dates and numbers. It is cached, since the region does not change while the game runs.</summary>
    public static CultureInfo dateCultureInfo => _dateCultureInfo ??=
        CultureInfo.GetCultureInfo(StringTable.languageType == LanguageType.Japanese ? "ja-JP" : "en-US");

    public static string ToTag(this Engine.Color color) => color.ToHtmlCode();

    public static string Decoration(this int value, bool isDigit, bool isShrink, bool isColor) =>
        ((long)value).Decoration(isDigit, isShrink, isColor);

    public static string Decoration(this long value, bool isDigit, bool isShrink, bool isColor)
    {
        var text = value.ToString(isDigit ? "N0" : "D");
        var suffix = "";
        if (isShrink)
        {
            // Adds a space in place of the missing unit, so that amounts in a column are aligned.
            suffix = " ";
            var magnitude = Math.Abs((double)value);
            foreach (var (threshold, unit) in shrinkParseInfos)
            {
                if (magnitude >= threshold)
                {
                    // Rounds down, so that an amount never looks larger than it is.
                    text = Fraction(Math.Floor(value * 100.0 / threshold) / 100, isDigit, dateCultureInfo);
                    suffix = unit;
                    break;
                }
            }
        }
        return (isColor ? Colored(text, value) : text) + suffix;
    }

    public static string Decoration(this float value, bool isDigit, bool isShrink, bool isColor) =>
        ((double)value).Decoration(isDigit, isShrink, isColor);

    public static string Decoration(this double value, bool isDigit, bool isShrink, bool isColor)
    {
        var text = Fraction(value, isDigit, CultureInfo.CurrentCulture);
        var suffix = "";
        if (isShrink)
        {
            foreach (var (threshold, unit) in shrinkParseInfos)
            {
                if (value >= threshold)
                {
                    text = Fraction(value / threshold, isDigit, dateCultureInfo);
                    suffix = unit;
                    break;
                }
            }
        }
        return (isColor ? Colored(text, value) : text) + suffix;
    }

    static string Fraction(double value, bool isDigit, CultureInfo culture) =>
        value.ToString(isDigit ? "#,0.00;-#,0.00;0.00" : "#0.00;-#0.00;0.00", culture);

    static string Colored(string text, double value)
    {
        foreach (var (threshold, color) in digitColorInfos)
        {
            if (value >= threshold)
                return $"<color={color}>{text}</color>";
        }
        return text;
    }
}

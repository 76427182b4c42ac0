/*
 * Formats character and equipment values, where the type of the argument decides the meaning:
 * StatusText prints integers as plain numbers, but float and double as percentages.
 */
namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// TrimEnd removes the space that Decoration appends to shrunk amounts below 1000, so 500 gives
    /// "500" and 1500 gives "1.50K".
    /// </summary>
    public static string AtkText<T>(this T value) where T : IBinaryInteger<T> => value.NumberText(true, true, false).TrimEnd();

    public static string DefText<T>(this T value) where T : IBinaryInteger<T> => value.NumberText(true, true, false).TrimEnd();

    public static string StatusText<T>(this T value) where T : IBinaryInteger<T> => value.DigitText();

    public static string StatusText(this float value) => ((double)value).StatusText();

    public static string StatusText(this double value) => value.Decoration(true, false, false) + "%";

    public static string StatusPercent(this float value) => ((double)value).StatusPercent();

    /// <summary>
    /// Takes a fraction, whereas StatusText takes a finished percentage: 0.125 gives "12.50%".
    /// </summary>
    public static string StatusPercent(this double value) => (value * 100).StatusText();

    public static string EquipRankText(this float value) => ((double)value).EquipRankText();

    /// <summary>
    /// A negative rank is shown as a dash, but 0 is a real rank and gives "0.00".
    /// </summary>
    public static string EquipRankText(this double value) => value < 0 ? "-" : value.ToString("F2");
}

/*
 * Supplies the format switches for each kind of amount from the game's constant data. Nothing is
 * stored here, so each text uses the values that the data holds at that moment.
 */
namespace SystemExtension.GameNumber;

public static partial class Extension
{
    /// <summary>
    /// GlobalResources.instance must be available before an amount with these switches is
    /// formatted.
    /// </summary>
    static ConstData constData => GlobalResources.instance.constData;

    /// <summary>
    /// Callers pass the three switches by position, in the order digit, shrink, colour. They are
    /// all bool, so the compiler does not notice if two are swapped.
    /// </summary>
    public static bool isExpDigit => constData.numberFormatExpDigit;
    public static bool isExpShrink => constData.numberFormatExpShrink;
    public static bool isExpColor => constData.numberFormatExpColor;

    public static bool isJexpDigit => constData.numberFormatJexpDigit;
    public static bool isJexpShrink => constData.numberFormatJexpShrink;
    public static bool isJexpColor => constData.numberFormatJexpColor;

    public static bool isMoneyDigit => constData.numberFormatMoneyDigit;
    public static bool isMoneyShrink => constData.numberFormatMoneyShrink;
    public static bool isMoneyColor => constData.numberFormatMoneyColor;

    /// <summary>
    /// DP has a set of its own, so changing it leaves EXP, JEXP and money as they are.
    /// </summary>
    public static bool isDpDigit => constData.numberFormatDpDigit;
    public static bool isDpShrink => constData.numberFormatDpShrink;
    public static bool isDpColor => constData.numberFormatDpColor;

    /// <summary>
    /// The switches for GP, UG and RP go to NumberText and not to the campaign overloads of
    /// GetText.
    /// </summary>
    public static bool isGpDigit => constData.numberFormatGpDigit;
    public static bool isGpShrink => constData.numberFormatGpShrink;
    public static bool isGpColor => constData.numberFormatGpColor;

    public static bool isUgDigit => constData.numberFormatUgDigit;
    public static bool isUgShrink => constData.numberFormatUgShrink;
    public static bool isUgColor => constData.numberFormatUgColor;

    public static bool isRpDigit => constData.numberFormatRpDigit;
    public static bool isRpShrink => constData.numberFormatRpShrink;
    public static bool isRpColor => constData.numberFormatRpColor;
}

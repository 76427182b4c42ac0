/*
 * Joins the short date and short time patterns of a culture with a space.
 */
namespace SystemExtension.Globalization.DateTimeFormatInfo;

public static class Extension
{
    public static string ShortDateShortTimePattern(this System.Globalization.DateTimeFormatInfo format) =>
        format.ShortDatePattern + " " + format.ShortTimePattern;
}

using System.Globalization;

/// <summary>Number formats for the bonuses that items in equipment cases give.</summary>
static class CaseFormat
{
    public static string Rate(float rate) => Write(rate, "+#0.###%;-#0.###%;+0%");
    public static string Count(int count) => Write(count, "+0;-0");
    public static string Write<T>(T value, string format) where T : IFormattable => value.ToString(format, CultureInfo.InvariantCulture);
}

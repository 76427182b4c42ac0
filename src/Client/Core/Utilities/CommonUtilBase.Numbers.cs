using System.Globalization;

public partial class CommonUtilBase
{
    public static DateTime Min(DateTime a, DateTime b) => a < b ? a : b;

    public static DateTime Max(DateTime a, DateTime b) => a > b ? a : b;

    /// <summary>
    /// Limits a number to a range. Unlike Math.Clamp, this accepts a minimum above the maximum, which can occur in tables.
    /// </summary>
    public static int Clamp(int x, int min, int max) => x < min ? min : x > max ? max : x;

    public static long Clamp(long x, long min, long max) => x < min ? min : x > max ? max : x;

    public static float Clamp(float x, float min, float max) => x < min ? min : x > max ? max : x;

    public static double Clamp(double x, double min, double max) => x < min ? min : x > max ? max : x;

    public static int SortDiff(long val1, long val2) => val1.CompareTo(val2);

    public static int GetNumberScale(int val)
    {
        var digits = 1;
        while ((val /= 10) != 0)
            digits++;
        return digits;
    }

    public static bool IsUpperVersion(string ver1, string ver2)
    {
        var parts1 = ver1.Split('.');
        var parts2 = ver2.Split('.');
        for (var i = 0; i < parts1.Length && i < parts2.Length; i++)
        {
            if (!TryPart(parts1[i], out var part1) || !TryPart(parts2[i], out var part2))
                return false;
            if (part1 != part2)
                return part1 > part2;
        }
        return parts1.Length > parts2.Length;

        static bool TryPart(string text, out int part) =>
            int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out part);
    }
}

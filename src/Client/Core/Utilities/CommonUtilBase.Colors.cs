using System.Globalization;

public partial class CommonUtilBase
{
    public static Color ParseColor_RGBA(string? colorString, Color defaultColor)
    {
        var parts = (colorString ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < 3 || !TryChannel(parts[0], out var r) || !TryChannel(parts[1], out var g) || !TryChannel(parts[2], out var b))
            return defaultColor;

        if (parts.Length < 4 || !TryChannel(parts[3], out var a))
            a = 255;
        return new Color(r / 255f, g / 255f, b / 255f, a / 255f);
    }

    static bool TryChannel(string text, out byte channel) =>
        byte.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out channel);
}

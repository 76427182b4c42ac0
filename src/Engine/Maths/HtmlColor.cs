using System.Globalization;

namespace Engine;

/// <summary>Colours as texts write them: #RGB, #RGBA, #RRGGBB, #RRGGBBAA or a name such as orange.</summary>
public static class HtmlColor
{
    /// <summary>False, with opaque white, when the text is no colour.</summary>
    public static bool TryParse(string? text, out Color color)
    {
        color = Color.White;
        if (string.IsNullOrEmpty(text))
            return false;
        if (text[0] != '#')
        {
            var named = System.Drawing.Color.FromName(text);
            if (!named.IsKnownColor || named.IsSystemColor)
                return false;
            color = new Color32(named.R, named.G, named.B, named.A);
            return true;
        }

        var digits = text.Length is 4 or 5 ? string.Concat(text.Skip(1).Select(digit => $"{digit}{digit}")) : text[1..];
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgb))
            return false;
        if (digits.Length == 6)
            rgb = rgb << 8 | 0xFF;
        color = new Color32((byte)(rgb >> 24), (byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
        return true;
    }
}

using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

public static partial class UIUtil
{
    [GeneratedRegex(@"\[(-|[0-9A-Fa-f]{6})\]")]
    internal static partial Regex ColorTag { get; }

    /// <summary>
    /// Converts stored and received texts to the format of the interface. In the original texts, line breaks are written as \n and colours
    /// as [RRGGBB]…[-]. The code for white also ends a colour.
    /// </summary>
    [return: NotNullIfNotNull(nameof(origin))]
    public static string? GetModifiedMessage(string? origin)
    {
        if (string.IsNullOrEmpty(origin))
            return origin;

        var text = origin.Replace("\\n", "\n");
        var colored = false;
        var open = 0;
        var result = ColorTag.Replace(text, tag =>
        {
            colored |= tag.Value != "[-]";
            var closes = tag.Value is "[-]" or "[FFFFFF]";
            open += closes ? -1 : 1;
            return closes ? "</color>" : $"<color=#{tag.Groups[1].Value}>";
        });
        if (!colored)
            return text;
        for (; open > 0; open--)
            result += "</color>";
        return result;
    }
}

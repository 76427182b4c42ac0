using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

public static partial class UIUtil
{
    [GeneratedRegex("</?(color(=#[0-9a-f]{0,8}|=[a-z]+)?|size(=[0-9]+)?|b|i)>", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    internal static partial Regex RichTextTag { get; }

    /// <summary>
    /// Replaces all markup tags by another text, by default an empty one. This is repeated, because the removal of one tag can form a new
    /// one from the remaining text.
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? StripSymbols(string? text, string replaceText = "")
    {
        while (!string.IsNullOrEmpty(text))
        {
            var stripped = RichTextTag.Replace(text, replaceText);
            if (stripped == text)
                break;
            text = stripped;
        }
        return text;
    }
}

/*
 * Parses short texts: numbers and page numbers that were typed in, fields of separated texts, and
 * file paths. Input that is not a number leads to a minimum or default value instead of an
 * exception, while the path methods throw on null or on a path without a separator.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

public partial class CommonUtilBase
{
    public static int StringToInt(int minCount, int maxCount, string numString)
    {
        // Only digits and the group separators of the current culture are accepted, so a sign or a
        // space already leads to minCount.
        if (!int.TryParse(numString, NumberStyles.AllowThousands, CultureInfo.CurrentCulture, out var count))
            return minCount;
        return count > maxCount ? maxCount : Math.Max(count, minCount);
    }

    public static bool PageInputSubmit(string inputText, int maxPage, [NotNullWhen(true)] out string? newLabel) =>
        PageInputSubmit(inputText, 1, maxPage, out newLabel);

    public static bool PageInputSubmit(string inputText, int minPage, int maxPage, [NotNullWhen(true)] out string? newLabel)
    {
        newLabel = null;
        if (string.IsNullOrEmpty(inputText))
            return false;

        // A text with other characters than digits counts as page 1. A number too large for an int
        // makes TryParse set page to 0, which is then raised to minPage.
        var page = 1;
        if (inputText.All(char.IsAsciiDigit))
            _ = int.TryParse(inputText, NumberStyles.None, CultureInfo.InvariantCulture, out page);
        newLabel = (page < minPage ? minPage : Math.Min(page, maxPage)).ToString(CultureInfo.InvariantCulture);
        return true;
    }

    public static string? StringPopFrontStr(ref string text, char sym)
    {
        if (text.Length == 0)
            return null;

        // Takes the field before the first separator and leaves the rest in text: "7,8" with ','
        // returns "7" and leaves "8". The last field empties text, and the next call returns null.
        var end = text.IndexOf(sym);
        var field = end < 0 ? text : text[..end];
        text = end < 0 ? "" : text[(end + 1)..];
        return field;
    }

    /// <summary>
    /// The field is removed from text even if it is not a number and def_val is returned.
    /// </summary>
    public static int StringPopFrontInt(ref string text, char sym, int def_val) =>
        int.TryParse(StringPopFrontStr(ref text, sym), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : def_val;

    public static float StringPopFrontFloat(ref string text, char sym, float def_val) =>
        float.TryParse(StringPopFrontStr(ref text, sym), CultureInfo.InvariantCulture, out var value) ? value : def_val;

    public static string GetRelativePath(string dest) => GetRelativePath(Directory.GetCurrentDirectory(), dest);

    /// <summary>Relative path from one file to another. The last part of the start path counts as a file name, not as a folder.</summary>
    public static string GetRelativePath(string from, string dest)
    {
        ArgumentNullException.ThrowIfNull(from);
        ArgumentNullException.ThrowIfNull(dest);
        var fromParts = SplitAbsolute(from, nameof(from));
        var destParts = SplitAbsolute(dest, nameof(dest));
        // The first part is the drive on Windows and empty for a rooted Unix path. There is no
        // relative path between two drives.
        if (fromParts[0] != destParts[0])
            return dest;

        // The last parts are never compared, so the target's name stays in the result. From
        // /a/b/c.txt to /a/d/e.txt, common ends at 2, one folder is left upwards, and the result
        // is ../d/e.txt.
        var common = 1;
        while (common < fromParts.Length - 1 && common < destParts.Length - 1 && fromParts[common] == destParts[common])
            common++;
        return string.Join(
            Path.DirectorySeparatorChar, Enumerable.Repeat("..", fromParts.Length - 1 - common).Concat(destParts[common..]));
    }

    static string[] SplitAbsolute(string path, string name)
    {
        var parts = path.Split(Path.DirectorySeparatorChar);
        return parts.Length > 1 ? parts : throw new ArgumentException("Value is not Absolute path.", name);
    }
}

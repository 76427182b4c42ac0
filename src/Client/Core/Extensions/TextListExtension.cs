/*
 * Collects text as a list of lines and joins it at the end, by default with \n and without a break
 * after the last line.
 */
namespace SystemExtension.SystemStringList;

/// <summary>Extensions for texts that are collected as a list of lines.</summary>
public static class Extension
{
    public static void AddFormat(this List<string> lines, string format, params object?[] args) =>
        lines.Add(string.Format(format, args));

    public static void AddLine(this List<string> lines) => lines.Add("");

    public static string ToLinedString(this List<string> lines) => lines.ToLinedString("\n");

    public static string ToLinedString(this List<string> lines, string separator) => string.Join(separator, lines);

    /// <summary>
    /// TrimEnd removes all trailing white space, not just one empty line: "a ", "", "" becomes "a".
    /// </summary>
    public static string ToLinedStringWithStripEmptyLast(this List<string> lines) => lines.ToLinedString().TrimEnd();
}

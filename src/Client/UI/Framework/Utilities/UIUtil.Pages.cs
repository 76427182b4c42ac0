// Splits a text into pages that fit into a label. If the split is inside a coloured passage, the colour continues on the next page.
public static partial class UIUtil
{
    const string ColorStart = "<color=", ColorEnd = "</color>";

    public static List<string> GetSpritTexts(Text label, string value)
    {
        var pages = new List<string>();
        var carried = "";
        while ((value = value.TrimStart('\n', '\r')).Length > 0)
        {
            // Takes at least one character for each page. Otherwise the loop would never end if the label is too small for any character.
            var count = Math.Max(GetTextCountVisible(label, value), NextCut(value, 0));
            var page = carried + value[..count];
            carried = OpenColor(page);
            pages.Add(carried.Length > 0 ? page + ColorEnd : page);
            value = value[count..];
        }
        return pages;
    }

    public static void GetColorSpecifiedCode(Action<string, int> callBack, string value, int searchIndex)
    {
        var start = searchIndex >= 0 && searchIndex < value.Length ? value.IndexOf(ColorStart, searchIndex, StringComparison.Ordinal) : -1;
        var end = start < 0 ? -1 : value.IndexOf('>', start);
        callBack(end < 0 ? "" : value[start..(end + 1)], end);
    }

    public static bool IsColorEndCode(string value, int searchIndex) =>
        searchIndex >= 0 && searchIndex < value.Length && value.IndexOf(ColorEnd, searchIndex, StringComparison.Ordinal) >= 0;

    static string CloseColor(string text) => OpenColor(text).Length > 0 ? text + ColorEnd : text;

    // Returns the first colour tag that is not closed in the text; empty if all tags are closed.
    static string OpenColor(string text)
    {
        var open = "";
        var at = 0;
        while (at >= 0 && open.Length == 0)
        {
            GetColorSpecifiedCode((tag, end) =>
            {
                at = end;
                if (end >= 0 && !IsColorEndCode(text, end))
                    open = tag;
            }, text, at);
        }
        return open;
    }
}

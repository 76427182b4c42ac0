// Splits a text into pages that each fit into a label. If a coloured passage is split, the colour continues on the next page.
public static partial class UIUtil
{
    const string ColorStart = "<color=", ColorEnd = "</color>";

    public static List<string> GetSpritTexts(Text label, string value)
    {
        var pages = new List<string>();
        var carried = "";
        while ((value = value.TrimStart('\n', '\r')).Length > 0)
        {
            // At least one character is taken for each page, since the loop would never end if the label were too small for any.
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

    // The first colour tag that is not closed in the text; empty if there is none.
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

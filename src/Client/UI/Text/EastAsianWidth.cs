using System.Globalization;

/// <summary>Measures texts in cells: full-width characters count as two, all others as one.</summary>
public static class EastAsianWidth
{
    public enum EastAsianWidthKind
    {
        Full,
        Half,
        Wide,
        Narrow,
        Ambiguous,
        Neutral,
    }

    static readonly Map[] map =
    [
        .. Ranges(EastAsianWidthKind.Full, EastAsianWidthData.Full)
            .Concat(Ranges(EastAsianWidthKind.Half, EastAsianWidthData.Half))
            .Concat(Ranges(EastAsianWidthKind.Wide, EastAsianWidthData.Wide))
            .Concat(Ranges(EastAsianWidthKind.Narrow, EastAsianWidthData.Narrow))
            .Concat(Ranges(EastAsianWidthKind.Ambiguous, EastAsianWidthData.Ambiguous))
            .OrderBy(range => range.Start)
    ];

    // Whether characters of ambiguous width, such as Greek and Cyrillic letters, count as two cells. In East Asian languages they do,
    // because the fonts for these languages draw them as wide as ideographs.
    static bool isEastAsian =>
        StringTable.uiLanguageType is LanguageType.Japanese or LanguageType.Korean or LanguageType.Taiwanese;

    public static bool IsFullWidth(char c) => IsFullWidth((int)c);

    public static bool IsFullWidth(int c) => GetKind(c) switch
    {
        EastAsianWidthKind.Full or EastAsianWidthKind.Wide => true,
        EastAsianWidthKind.Ambiguous => isEastAsian,
        _ => false,
    };

    public static int GetStringByte(string value) => value.Sum(Width);

    /// <summary>The longest beginning of the text that fits into endIndex cells.</summary>
    public static string Substring(int startIndex, int endIndex, string value)
    {
        var width = startIndex;
        var length = 0;
        while (length < value.Length && (width += Width(value[length])) <= endIndex)
            length++;
        return value.Substring(startIndex, Math.Min(length, value.Length - startIndex));
    }

    static int Width(char c) => IsFullWidth(c) ? 2 : 1;

    static EastAsianWidthKind GetKind(int c)
    {
        int low = 0, high = map.Length - 1;
        while (low <= high)
        {
            var middle = (low + high) / 2;
            if (c < map[middle].Start)
                high = middle - 1;
            else if (c > map[middle].End)
                low = middle + 1;
            else
                return map[middle].Value;
        }
        return EastAsianWidthKind.Neutral;
    }

    static IEnumerable<Map> Ranges(EastAsianWidthKind kind, string text) =>
        from range in text.Split(' ')
        let ends = range.Split('-')
        select new Map(int.Parse(ends[0], NumberStyles.HexNumber), int.Parse(ends[^1], NumberStyles.HexNumber), kind);

    readonly record struct Map(int Start, int End, EastAsianWidthKind Value);
}

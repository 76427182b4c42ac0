using System.Globalization;

namespace Engine;

/// <summary>The look that tags give to a stretch of text; size 0 is that of the whole text.</summary>
readonly record struct TextStyle(Color? Color, float Size, bool IsBold, bool IsItalic);

/// <summary>Reads the tags color, size, b and i; whatever else stands between angle brackets is text.</summary>
public static class Markup
{
    const int DeepestNesting = 16;

    enum Tag { None, Color, Size, Bold, Italic }

    /// <summary>Whether dashes and colons are drawn as wide as in Japanese texts; few other languages know such ones.</summary>
    public static bool HasWideSigns { get; set; } = true;

    /// <summary>Keeps the brackets of a foreign text from being read as tags; nothing visible changes.</summary>
    public static string Escape(string text) => text.Replace("<", "<\u2060");

    /// <summary>The text as it was before <see cref="Escape"/>.</summary>
    public static string Unescape(string text) => text.Replace("<\u2060", "<");

    /// <summary>Takes the tags out: letters go into the buffer with their places in the source and their looks.</summary>
    internal static void Parse(string source, TextStyle style, bool hasMarkup, TextBuffer into)
    {
        into.Styles.Add(style);
        var widensSigns = hasMarkup && HasWideSigns;
        hasMarkup = hasMarkup && source.Contains('<');
        Span<(Tag Kind, TextStyle Before)> open = stackalloc (Tag, TextStyle)[hasMarkup ? DeepestNesting : 0];
        var depth = 0;
        for (var i = 0; i < source.Length; i++)
        {
            var c = source[i];
            if (hasMarkup && c == '<' && Read(source.AsSpan(i), ref style, open, ref depth) is > 0 and var length)
            {
                into.Styles.Add(style);
                i += length - 1;
                continue;
            }
            if (c == '\r')
                continue;
            var before = into.Count == 0 ? ' ' : into.Characters[^1];
            // A number before it and a blank behind it make a range without an end: "Lv17+". What somebody says only dies away: "Bye～ ".
            var drawn = widensSigns ? Widened(before, source.AsSpan(i))
                : c == '～' && !HasWideSigns && char.IsAsciiDigit(before) && source.AsSpan(i + 1) is [' '] or [' ', '\n', ..] ? '+' : Drawn(c);
            into.Add(drawn, i);
            // The wide colon brings its own space.
            if (widensSigns && drawn == '：' && i + 1 < source.Length && source[i + 1] is ' ' or '\u00A0')
                i++;
        }
    }

    // What is put together, "Weight: 10" or "Plum x 3", has the signs of English.
    static char Widened(char before, ReadOnlySpan<char> text) => text[0] switch
    {
        ':' when before > '\u3000' || !char.IsWhiteSpace(before) && text.Length > 1 && text[1] is ' ' or '\u00A0' => '：',
        'x' when char.IsWhiteSpace(before) && text[1..].TrimStart() is [>= '0' and <= '9', ..] => '×',
        var c => Drawn(c),
    };

    static char Drawn(char c) => c switch
    {
        '\t' => ' ',
        '～' when !HasWideSigns => '–',
        '：' when !HasWideSigns => ':',
        _ => c,
    };

    /// <summary>Length of the tag at the start of a text, or 0 when there is none. Changes the style as the tag says.</summary>
    static int Read(ReadOnlySpan<char> text, ref TextStyle style, Span<(Tag Kind, TextStyle Before)> open, ref int depth)
    {
        var end = text.IndexOf('>');
        if (end < 2)
            return 0;
        var inner = text[1..end];
        if (inner[0] == '/')
        {
            var closed = KindOf(inner[1..]);
            if (closed == Tag.None)
                return 0;
            for (var i = depth - 1; i >= 0; i--)
            {
                if (open[i].Kind != closed)
                    continue;
                style = open[i].Before;
                depth = i;
                break;
            }
            return end + 1;
        }
        var equals = inner.IndexOf('=');
        var value = equals < 0 ? default : inner[(equals + 1)..].Trim('"');
        var kind = KindOf(equals < 0 ? inner : inner[..equals]);
        var before = style;
        switch (kind)
        {
            case Tag.Color when ColorText.TryParse(value, out var color):
                style = style with { Color = color };
                break;
            case Tag.Size when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size is > 0 and < 1000:
                style = style with { Size = size };
                break;
            case Tag.Bold when equals < 0:
                style = style with { IsBold = true };
                break;
            case Tag.Italic when equals < 0:
                style = style with { IsItalic = true };
                break;
            default:
                return 0;
        }
        if (depth < open.Length)
            open[depth++] = (kind, before);
        return end + 1;
    }

    static Tag KindOf(ReadOnlySpan<char> name) =>
        Is(name, "color") ? Tag.Color : Is(name, "size") ? Tag.Size : Is(name, "b") ? Tag.Bold : Is(name, "i") ? Tag.Italic : Tag.None;

    static bool Is(ReadOnlySpan<char> name, string wanted) => name.Equals(wanted, StringComparison.OrdinalIgnoreCase);
}

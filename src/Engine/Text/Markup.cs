using System.Globalization;

namespace Engine;

/// <summary>Style of a part of a text, set by tags. A size of 0 stands for the size of the whole text.</summary>
readonly record struct TextStyle(Color? Color, float Size, bool IsBold, bool IsItalic);

/// <summary>Reads the tags "color", "size", "b" and "i"; anything else between angle brackets is ordinary text.</summary>
public static class Markup
{
    const int DeepestNesting = 16;

    enum Tag { None, Color, Size, Bold, Italic }

    /// <summary>
    /// Whether dashes and colons are drawn as wide as is usual in Japanese texts. For most other languages, narrow ones replace them.
    /// </summary>
    public static bool HasWideSigns { get; set; } = true;

    /// <summary>Escapes angle brackets in players' texts, so that they are not read as tags. The text looks the same.</summary>
    public static string Escape(string text) => text.Replace("<", "<\u2060");

    /// <summary>Restores the text as it was before <see cref="Escape"/>.</summary>
    public static string Unescape(string text) => text.Replace("<\u2060", "<");

    /// <summary>
    /// Parses the tags of a text. The letters go into the buffer, each with its style and its position in the original text.
    /// </summary>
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
            // Replaces wide dashes in languages that do not use them. Between a number and a space, the dash means an open range, and
            // becomes "+": "Lv17+". In speech, it only lengthens a word: "Bye～ ".
            var drawn = widensSigns ? Widened(before, source.AsSpan(i))
                : c == '～' && !HasWideSigns && char.IsAsciiDigit(before) && source.AsSpan(i + 1) is [' '] or [' ', '\n', ..] ? '+' : Drawn(c);
            into.Add(drawn, i);
            // A wide colon contains its own space, so the space after it is left out.
            if (widensSigns && drawn == '：' && i + 1 < source.Length && source[i + 1] is ' ' or '\u00A0')
                i++;
        }
    }

    // Japanese texts that the game assembles, such as "Weight: 10" or "Plum x 3", get wide signs in place of the English ones.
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

    /// <summary>
    /// Reads a tag at the start of a text and changes the style accordingly. Returns the length of the tag; 0 if there is none.
    /// </summary>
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

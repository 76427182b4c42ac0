using System.Globalization;

namespace Engine;

/// <summary>
/// Determines which letters are written from right to left. Numbers and foreign words within a sentence are supported, but no deeper
/// nesting.
/// </summary>
static class Bidi
{
    const byte Left = 0, Right = 1, Number = 2, Neutral = 3;

    public static bool IsRightToLeft(int c) =>
        c is >= 0x0590 and < 0x0900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFF00 or >= 0x10800 and < 0x11000 or >= 0x1E800 and < 0x1F000;

    /// <summary>
    /// Sets the writing direction of each letter in a paragraph. Returns the direction of the paragraph: 1 if its first letter is written
    /// from right to left, otherwise 0.
    /// </summary>
    public static byte Resolve(TextBuffer text, int start, int end)
    {
        var letters = text.Letters;
        var own = FirstSide(text, start, end);
        var strong = own;
        for (var i = start; i < end;)
        {
            var (c, units) = text.At(i);
            var kind = KindOf(c);
            if (kind is Left or Right)
                strong = kind;
            else if (kind == Number && strong == Left)
                kind = Left;
            for (; units > 0; units--)
                letters[i++].Level = kind;
        }
        JoinNumbers(text, start, end);
        for (var i = start; i < end; i++)
        {
            if (letters[i].Level != Neutral)
                continue;
            var last = i;
            while (last < end && letters[last].Level == Neutral)
                last++;
            var before = i == start ? own : Side(letters[i - 1].Level);
            var after = last == end ? own : Side(letters[last].Level);
            for (; i < last; i++)
                letters[i].Level = before == after ? before : own;
        }
        for (var i = start; i < end; i++)
        {
            if (letters[i].Level == Left && own == Right)
                letters[i].Level = 2;
        }
        return own;
    }

    static byte FirstSide(TextBuffer text, int start, int end)
    {
        for (var i = start; i < end;)
        {
            var (c, units) = text.At(i);
            if (KindOf(c) is var side and (Left or Right))
                return side;
            i += units;
        }
        return Left;
    }

    static byte Side(byte kind) => kind == Left ? Left : Right;

    /// <summary>Gives points, colons and signs inside or next to a number the writing direction of the number.</summary>
    static void JoinNumbers(TextBuffer text, int start, int end)
    {
        var letters = text.Letters;
        for (var i = start; i < end; i++)
        {
            if (letters[i].Level != Neutral)
                continue;
            var before = i > start && letters[i - 1].Level == Number;
            var after = i + 1 < end && letters[i + 1].Level == Number;
            var isPartOfNumber = text.Characters[i] switch
            {
                '.' or ',' or ':' or '/' => before && after,
                '%' or '+' or '-' or '$' => before || after,
                _ => false,
            };
            if (isPartOfNumber)
                letters[i].Level = Number;
        }
    }

    static byte KindOf(int c)
    {
        if (c is >= '0' and <= '9' or >= 0x0660 and <= 0x0669 or >= 0x06F0 and <= 0x06F9)
            return Number;
        return CharUnicodeInfo.GetUnicodeCategory(c) switch
        {
            <= UnicodeCategory.SpacingCombiningMark or UnicodeCategory.LetterNumber => IsRightToLeft(c) ? Right : Left,
            _ => Neutral,
        };
    }
}

using System.Globalization;

namespace Engine;

/// <summary>Finds which letters run from right to left. Texts of the game nest no deeper than numbers and foreign words in a sentence.</summary>
static class Bidi
{
    const byte Left = 0, Right = 1, Number = 2, Neutral = 3;

    public static bool IsRightToLeft(int c) =>
        c is >= 0x0590 and < 0x0900 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFF00 or >= 0x10800 and < 0x11000 or >= 0x1E800 and < 0x1F000;

    /// <summary>Writes the levels of one paragraph and gives its own: 1 when its first letter runs to the left.</summary>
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

    /// <summary>A point, colon or sign inside or beside a number belongs to it.</summary>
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

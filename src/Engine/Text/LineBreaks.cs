using System.Globalization;

namespace Engine;

/// <summary>
/// Finds the positions where a line may end: after spaces, between East Asian characters, and between groups of Thai letters. A line may
/// not end within words in katakana or directly after a number.
/// </summary>
static class LineBreaks
{
    const string NeverLast = "([{（［｛「『【〔〈《〖〘〚“‘$¥￥£€";
    const string NeverFirst =
        ")]}）］｝」』】〕〉》〗〙〛”’,.!?:;%、。，．！？：；％…‥・゛゜ーゝゞ々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Letters after which a Japanese word often continues: 結び目, 取り出す, お茶. A line should not end there.</summary>
    const string WithinWords = "おごきぎしちびみりえけげせぜべめれ";

    /// <summary>Short Japanese words that belong to the next word: この島, もう一度. A line should not end after them.</summary>
    static readonly string[] LeadingWords = ["この", "その", "あの", "どの", "もう"];

    /// <summary>Japanese particles, after which a new word may begin although it is written in the same script.</summary>
    const string Particles = "はをにがでともへ";

    public static bool IsBlank(int c) => c is ' ' or '\n' or 0x1680 or >= 0x2000 and <= 0x2006 or >= 0x2008 and <= 0x200B or 0x205F or 0x3000;

    public static bool MayBreakBetween(int before, int after)
    {
        if (IsBlank(after) || Sticks(before) || Sticks(after))
            return false;
        if (IsBlank(before))
            return true;
        if (before <= 0x0E00 && after <= 0x0E00)
            return false;
        if (IsKatakana(before) && IsKatakana(after) || before < 0x80 && (char.IsAsciiLetterOrDigit((char)before) || before == '%') && (IsHiragana(after) || IsHan(after)))
            return false;
        if (IsThai(before) && IsThai(after))
            return before is not (>= 0x0E40 and <= 0x0E44) && after is not (0x0E2F or 0x0E30 or 0x0E32 or 0x0E33 or 0x0E45 or 0x0E46);
        return (IsEastAsian(before) || IsEastAsian(after)) && !Contains(NeverLast, before) && !Contains(NeverFirst, after);
    }

    /// <summary>Whether a new phrase begins at a possible line break. Japanese text is easiest to read if lines end there.</summary>
    public static bool StartsPhrase(int before, int after) =>
        IsBlank(before) || before == 'を' || Contains("、。，．！？：；」』】）…", before)
        || IsHiragana(before) && !Contains(WithinWords, before) && !IsHiragana(after);

    /// <summary>Whether a text ends with a short word that should stay on one line with the next word.</summary>
    public static bool LeadsOn(ReadOnlySpan<char> text)
    {
        foreach (var word in LeadingWords)
        {
            if (text.EndsWith(word))
                return text.Length == word.Length || text[^(word.Length + 1)] is var before && (!IsHiragana(before) || Contains(Particles, before));
        }
        return false;
    }

    static bool Sticks(int c) => c is 0xA0 or 0x2007 or 0x202F or 0x2060 or 0xFEFF
        || c >= 0x300 && CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark;

    static bool IsKatakana(int c) => c is >= 0x30A1 and <= 0x30FA or 0x30FC;

    public static bool IsHiragana(int c) => c is >= 0x3041 and <= 0x309F;

    static bool IsHan(int c) => c is >= 0x3400 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0x20000 and < 0x40000;

    static bool IsThai(int c) => c is >= 0x0E01 and <= 0x0E5B;

    static bool IsEastAsian(int c) =>
        c is >= 0x1100 and < 0x1200 or >= 0x2E80 and < 0xA4D0 or >= 0xAC00 and < 0xD800 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x40000;

    static bool Contains(string list, int c) => c <= char.MaxValue && list.Contains((char)c);
}

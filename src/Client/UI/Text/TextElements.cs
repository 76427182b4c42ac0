using System.Globalization;

/// <summary>
/// Splits texts into characters in the way that the game's glyph cells and stored texts require, using only the Unicode general category.
/// The StringInfo class of the runtime differs: it does not split flags, joined emoji and Hangul syllables.
/// </summary>
public static class TextElements
{
    /// <summary>Length in code units of the character that begins at the index.</summary>
    public static int LengthAt(string text, int index)
    {
        var end = index + CharacterLength(text, index);
        if (!IsBase(CharUnicodeInfo.GetUnicodeCategory(text, index)))
            return end - index;
        while (end < text.Length && IsMark(CharUnicodeInfo.GetUnicodeCategory(text, end)))
            end += CharacterLength(text, end);
        return end - index;
    }

    static int CharacterLength(string text, int index) =>
        index + 1 < text.Length && char.IsSurrogatePair(text[index], text[index + 1]) ? 2 : 1;

    static bool IsMark(UnicodeCategory category) =>
        category is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;

    static bool IsBase(UnicodeCategory category) => !IsMark(category) && category is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.OtherNotAssigned or UnicodeCategory.Surrogate);
}

/// <summary>
/// Checks how TextElementEnumeratorEx cuts a string into visible characters and walks over them
/// forwards and backwards. Two positions are involved: CurrentIndex counts visible characters,
/// while ElementIndex counts UTF-16 units from the start of the text. The enumerator can stand
/// before the first character or behind the last one, and the tests check what the moves do at
/// these two ends. The static GetUtf32CodePoint is tested apart from the traversal, on single
/// characters.
/// </summary>
public class TextElementTests
{
    // Visible characters are separated by |. The examples are a letter with an accent, Thai, Japanese, Arabic with vowel signs, and emoji.
    [Theory]
    [InlineData(null, "")]
    [InlineData("", "")]
    [InlineData("A\u0301b", "A\u0301|b")]
    [InlineData("\u0301\u0301a", "\u0301|\u0301|a")]
    [InlineData("\r\n\u0301", "\r|\n|\u0301")]
    [InlineData("\u0E19\u0E49\u0E33\u0E43\u0E08", "\u0E19\u0E49\u0E33|\u0E43|\u0E08")]
    [InlineData("\u0E01\u0E33\u0E33", "\u0E01\u0E33|\u0E33")]
    [InlineData("\u0E33\u0E33\u0E33", "\u0E33\u0E33|\u0E33")]
    [InlineData("\u0E33A", "\u0E33|A")]
    [InlineData("\u0E01\u0E32", "\u0E01|\u0E32")]
    [InlineData("風\u304B\u3099織り", "風|\u304B\u3099|織|り")]
    [InlineData("\u0633\u064E\u0644\u0651\u064E", "\u0633\u064E|\u0644\u0651\u064E")]
    [InlineData("\U0001F600\u2764\uFE0F", "\U0001F600|\u2764\uFE0F")]
    [InlineData("\U0001F1EF\U0001F1F5", "\U0001F1EF|\U0001F1F5")]
    [InlineData("\U0001F44D\U0001F3FD\u200D", "\U0001F44D|\U0001F3FD|\u200D")]
    public void TextIsSplitIntoVisibleCharacters(string? text, string expected)
    {
        var elements = new TextElementEnumeratorEx(text);
        var found = new List<string>();
        var length = 0;
        while (elements.MoveNext())
        {
            Assert.Equal(length, elements.ElementIndex);
            length += elements.Current.Length;
            found.Add(elements.Current);
        }
        Assert.Equal(expected, string.Join('|', found));
        // The lengths must add up to the whole text, so no unit is lost or returned twice. Null
        // counts as an empty text.
        Assert.Equal(text?.Length ?? 0, length);
    }

    [Fact]
    public void UnpairedSurrogatesAreSeparateTextCharacters()
    {
        var elements = new TextElementEnumeratorEx("\uD83D\u0301\uDE00\u0E33");
        Assert.Equal(3, elements.Count());
        elements.ResetLast();
        Assert.True(elements.MovePrevious());
        Assert.Equal("\uDE00\u0E33", elements.Current);
        // A surrogate without its partner gives 0 instead of an exception.
        Assert.Equal(0, TextElementEnumeratorEx.GetUtf32CodePoint(elements.Current));
        Assert.Equal(0, TextElementEnumeratorEx.GetUtf32CodePoint("\uD83D"));
    }

    [Fact]
    public void TextCharactersCanBeTraversedInBothDirections()
    {
        var elements = new TextElementEnumeratorEx("\U0001F600ab");
        Assert.False(elements.MovePrevious());
        Assert.Equal(-1, elements.CurrentIndex);
        elements.ResetLast();
        Assert.False(elements.MoveNext());
        // The end position is the number of visible characters. The emoji counts once although it
        // takes two UTF-16 units.
        Assert.Equal(3, elements.CurrentIndex);
        Assert.Throws<ArgumentOutOfRangeException>(() => elements.Current);
        Assert.True(elements.MovePrevious());
        Assert.Equal("b", elements.Current);

        // New text starts the traversal again. With an empty text the end is at index 0, and a
        // repeated MoveNext must not count beyond it.
        elements.UpdateText("");
        Assert.False(elements.MoveNext());
        Assert.False(elements.MoveNext());
        Assert.Equal(0, elements.CurrentIndex);
    }

    /// <summary>
    /// Offsets are in UTF-16 units. Offset 1 is in the middle of the emoji, so the next character
    /// is chosen, "a" at index 1. Offsets outside the text are limited to the first or last
    /// character.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, 0)]
    [InlineData(9, 2)]
    [InlineData(-5, 0)]
    public void CharacterIsFoundAtOrAfterTextPosition(int offset, int position)
    {
        var elements = new TextElementEnumeratorEx("\U0001F600ab");
        elements.SetCurrentOnElementIndex(offset);
        Assert.Equal(position, elements.CurrentIndex);
    }

    [Theory]
    [InlineData("\u2764\uFE0F", 0x2764)]
    [InlineData("\U0001F600", 0x1F600)]
    public void EmojiIsIdentifiedByItsFirstCodePoint(string text, int expected) =>
        Assert.Equal(expected, TextElementEnumeratorEx.GetUtf32CodePoint(text));
}

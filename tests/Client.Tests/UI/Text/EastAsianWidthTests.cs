/// <summary>
/// Checks how many cells a text takes up, one for a narrow character and two for a wide one, and
/// how a text is cut to a number of cells. The interface language is static and changes some
/// widths, so the class shares a collection with other tests that must not run at the same time.
/// </summary>
[Collection("engine")]
public class EastAsianWidthTests
{
    /// <summary>
    /// A character outside the basic plane takes two chars in the string but is measured once, as 2
    /// cells.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("Wi", 2)]
    [InlineData("かぜ", 4)]
    [InlineData("\u3000", 2)]
    [InlineData("\uFF61", 1)]
    [InlineData("\u0E19\u0E49\u0E33", 3)]
    [InlineData("\u0646\u0648\u0631", 3)]
    [InlineData("\U0001F600", 2)]
    [InlineData("\u0378\uFFFF", 2)]
    [InlineData("\u4DC0\uD7B0한", 4)]
    public void TextWidthIsMeasuredInCells(string text, int cells) => Assert.Equal(cells, EastAsianWidth.GetStringByte(text));

    [Theory]
    [InlineData(LanguageType.Japanese, true)]
    [InlineData(LanguageType.Korean, true)]
    [InlineData(LanguageType.Taiwanese, true)]
    [InlineData(LanguageType.Chinese, false)]
    [InlineData(LanguageType.English, false)]
    public void WidthOfAmbiguousCharactersDependsOnLanguage(LanguageType language, bool full)
    {
        StringTable.uiLanguageType = language;
        Assert.Equal(full, EastAsianWidth.IsFullWidth('\u00A1'));
    }

    /// <summary>
    /// These code points do not fit into a char, so they are passed as int.
    /// </summary>
    [Theory]
    [InlineData(0x2F800, true)]
    [InlineData(0x1F600, true)]
    [InlineData(0xE0001, false)]
    [InlineData(0x10FFFF, false)]
    public void WidthOfCharactersBeyondBasicUnicodePlaneIsKnown(int codePoint, bool full) =>
        Assert.Equal(full, EastAsianWidth.IsFullWidth(codePoint));

    /// <summary>
    /// A wide character is not split: in 3 cells the first one takes 2, and the second would need
    /// 4.
    /// </summary>
    [Theory]
    [InlineData("あいう", 3, "あ")]
    [InlineData("aあbc", 4, "aあb")]
    [InlineData("abc", 0, "")]
    [InlineData("abc", 10, "abc")]
    public void TextIsCutAfterLastCharacterThatFits(string text, int cells, string expected) =>
        Assert.Equal(expected, EastAsianWidth.Substring(0, cells, text));
}

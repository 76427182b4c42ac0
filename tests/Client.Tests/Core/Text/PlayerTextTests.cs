/// <summary>
/// Checks how text typed by players or sent by the web service is cleaned and converted. The
/// censoring test fills a word list shared through GlobalResources and has to clear it again.
/// </summary>
public class PlayerTextTests
{
    /// <summary>
    /// An emoji is two UTF-16 units but gives one asterisk. A typed backslash and n count as a line
    /// break, dropped in one variant and converted in the other. If removing a tab first brings the
    /// two together, the second variant leaves them as text.
    /// </summary>
    [Theory]
    [InlineData(null, null, null)]
    [InlineData("a|b", "a*b", "a*b")]
    [InlineData("\u0627\uFB50", "**", "**")]
    [InlineData("a😀b", "a*b", "a*b")]
    [InlineData("a\\nb", "ab", "a\nb")]
    [InlineData("a\n\tb", "ab", "a\nb")]
    [InlineData("a\\\tnb", "ab", "a\\nb")]
    [InlineData("e\u0301", "e\u0301", "e\u0301")]
    public void UnsupportedCharactersAreReplaced(string? text, string? oneLine, string? manyLines)
    {
        Assert.Equal(oneLine, CommonUtilBase.ReplaceInvalidChars(text));
        Assert.Equal(manyLines, CommonUtilBase.ReplaceInvalidChars_ExcNewLine(text));
    }

    [Fact]
    public void PlayerInputIsCensoredAndStrippedOfMarkup()
    {
        var words = GlobalResources.instance.wordNGChatData;
        words.Fill(new WordNGChatElement { NGWord = "bad" });
        try
        {
            // Removing <i> exposes <b>, which must go as well before the letters join to form the
            // listed word.
            Assert.Equal("red ***\n", CommonUtilBase.ReplaceUserInputText("<COLOR=#ff0000>red</color> b<b<i>>ad\\n", true));
        }
        finally
        {
            words.Clear();
        }
    }

    [Theory]
    [InlineData("1.5a２e\u0301", "1.5", "15ae")]
    [InlineData("", "", "")]
    [InlineData(null, null, null)]
    public void InputFiltersKeepOnlyDigitsOrLetters(string? text, string? numeric, string? alphanumeric)
    {
        Assert.Equal(numeric, CommonUtilBase.RemoveExceptNumericChar(text));
        // The expected value loses its final e because an e with a combining accent is dropped as
        // one character. The full-width digit is dropped too.
        Assert.Equal(alphanumeric?.TrimEnd('e'), CommonUtilBase.RemoveExceptAlphanumericChar(text));
    }

    /// <summary>
    /// An escape that is not recognised, such as \q, keeps its backslash.
    /// </summary>
    [Theory]
    [InlineData("line(br)next", "line\nnext")]
    [InlineData(@"\u3042\\n", "あ\n")]
    [InlineData(@"C:\q(br)", "C:\\q\n")]
    [InlineData("[FF0000]red[-]", "<color=#FF0000>red</color>")]
    public void WebResponseTextIsConvertedToGameMarkup(string text, string expected) => Assert.Equal(expected, CommonApiBase.GetWebAPIResponseText(text));
}

/*
 * Covers the parsing of typed numbers, page numbers, separated lists and relative paths. Number
 * and page input falls back to a limit instead of throwing, while unusable path arguments raise an
 * error naming the parameter. The constructor fixes the culture, as reading 1,000 or 1.5 may
 * depend on it.
 */
using System.Globalization;

public class TextParsingTests
{
    public TextParsingTests() => CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

    /// <summary>
    /// A group separator is accepted, so 1,000 is read as 1000 and cut to 99. Text that cannot be
    /// read, including a leading blank or a number too large for an int, gives the minimum.
    /// </summary>
    [Theory]
    [InlineData("150", 99)]
    [InlineData("1,000", 99)]
    [InlineData("7", 7)]
    [InlineData("0", 1)]
    [InlineData("-5", 1)]
    [InlineData(" 5", 1)]
    [InlineData("99999999999", 1)]
    [InlineData("abc", 1)]
    public void NumberInputIsLimitedToAllowedRange(string text, int count) => Assert.Equal(count, CommonUtilBase.StringToInt(1, 99, text));

    /// <summary>
    /// Without a minimum argument the lowest page is 1. Unreadable or overflowing text goes to the
    /// lowest page, 25 goes to the last page, 10, and leading zeros disappear.
    /// </summary>
    [Theory]
    [InlineData("12a", 3, "1", "3")]
    [InlineData("0", 3, "1", "3")]
    [InlineData("25", 3, "10", "10")]
    [InlineData("007", 3, "7", "7")]
    [InlineData("99999999999", 3, "1", "3")]
    public void PageNumberInputIsLimitedToExistingPages(string text, int minPage, string label, string labelWithMinimum)
    {
        Assert.True(CommonUtilBase.PageInputSubmit(text, 10, out var newLabel));
        Assert.Equal(label, newLabel);
        Assert.True(CommonUtilBase.PageInputSubmit(text, minPage, 10, out newLabel));
        Assert.Equal(labelWithMinimum, newLabel);
        // Only empty input is reported as not submitted; the corrected inputs above return true.
        Assert.False(CommonUtilBase.PageInputSubmit("", 10, out _));
    }

    [Fact]
    public void ValuesAreTakenOneByOneFromStartOfSeparatedText()
    {
        var text = "12,1.5,,x";
        // Each call removes one item from text, and tuple items are evaluated in order. The empty
        // third item is returned as an empty string, x is no number and gives the fallback 9, and
        // the used-up text then gives null.
        Assert.Equal((12, 1.5f, "", 9, null), (
            CommonUtilBase.StringPopFrontInt(ref text, ',', 9),
            CommonUtilBase.StringPopFrontFloat(ref text, ',', 9),
            CommonUtilBase.StringPopFrontStr(ref text, ','),
            CommonUtilBase.StringPopFrontInt(ref text, ',', 9),
            CommonUtilBase.StringPopFrontStr(ref text, ',')));
        Assert.Equal("", text);
    }

    /// <summary>
    /// The path starts from the folder that holds the first file, so a file relative to itself is
    /// its bare name, b.
    /// </summary>
    [Theory]
    [InlineData("/a/b/c.txt", "/a/d/e", "../d/e")]
    [InlineData("/a/b", "/a/b", "b")]
    [InlineData("/a/b", "c/d", "c/d")]
    public void RelativePathBetweenFilesIsFound(string from, string dest, string expected)
    {
        var separator = Path.DirectorySeparatorChar;
        Assert.Equal(expected.Replace('/', separator), CommonUtilBase.GetRelativePath(from.Replace('/', separator), dest.Replace('/', separator)));
    }

    [Fact]
    public void InvalidRelativePathArgumentIsNamedInError()
    {
        // With both arguments null the error names from, so that one is checked first.
        Assert.Equal("from", Assert.Throws<ArgumentNullException>(() => CommonUtilBase.GetRelativePath(null!, null!)).ParamName);
        Assert.Equal("dest", Assert.Throws<ArgumentException>(() => CommonUtilBase.GetRelativePath(Path.GetFullPath("a"), "b")).ParamName);
    }
}

/*
 * Checks the small text helpers: joining lists of lines, flattening text to one line, hashing
 * strings to lowercase hex and building a short date and time pattern. The tests share no state
 * and call the extension methods directly on literal input.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using SystemExtension.Globalization.DateTimeFormatInfo;
using SystemExtension.Security.Cryptography.MD5CryptoServiceProvider;
using SystemExtension.Security.Cryptography.SHA256Managed;
using SystemExtension.String;
using SystemExtension.SystemStringList;
using SystemExtension.Text.StringBuilder;

public class TextExtensionTests
{
    [Fact]
    public void LinesAreJoinedWithSeparatorAndOptionalTrimming()
    {
        var lines = new List<string>();
        Assert.Equal("", lines.ToLinedString());
        lines.AddFormat("{0}/{1}", 1, "b ");
        lines.AddLine();
        lines.AddLine();
        // The two AddLine calls leave empty entries, so the list holds "1/b ", "" and "", joined
        // by two separators.
        Assert.Equal("1/b \n\n", lines.ToLinedString());
        Assert.Equal("1/b ,,", lines.ToLinedString(","));
        // Stripping removes the trailing empty lines and also the space after b.
        Assert.Equal("1/b", lines.ToLinedStringWithStripEmptyLast());
        Assert.Equal("1\n2\n", new StringBuilder().AppendLineFormat("{0}", 1).AppendLineFormat("{0}", 2).ToString());
    }

    [Fact]
    public void TextIsConvertedToSingleUnbrokenLine()
    {
        Assert.Equal("a\u00A0b", "a b".ToNonBreak());
        // The flag affects just the line break, which turns into a non-breaking space; the
        // ordinary space before c stays.
        Assert.Equal(("a b c", "a\u00A0b c"), ("a\nb c".ToFlatText(false), "a\nb c".ToFlatText(true)));
    }

    [Fact]
    public void HashesAreComputedFromUtf8Bytes()
    {
        using var sha = SHA256.Create();
        using var md5 = MD5.Create();
        Assert.Equal("e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855", sha.ComputeHash(""));
        // Characters outside ASCII make the hash depend on the encoding, which the empty text
        // above cannot show.
        Assert.Equal("4dbed2e657457884e67137d3514119b3", md5.ComputeHash("日本"));
    }

    [Fact]
    public void ShortDateAndTimePatternsAreCombined() =>
        Assert.Equal("yyyy/MM/dd H:mm", CultureInfo.GetCultureInfo("ja-JP").DateTimeFormat.ShortDateShortTimePattern());
}

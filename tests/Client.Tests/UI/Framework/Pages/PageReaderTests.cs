/// <summary>
/// Checks how PageReader turns HTML into blocks such as words, pictures, buttons, fields and rows.
/// The Read helpers print the blocks as plain lines, so that an expected page can be written as one
/// string.
/// </summary>
public class PageReaderTests
{
    // Converts a web page to one line for each block: the block's type, text and link.
    static string Read(string html)
    {
        // The page address is the base for relative links: k.png becomes help/k.png on the same
        // host, while /x starts at the root.
        var page = PageReader.Read(html, new("https://game.test/help/wool.html"));
        return Read(page.Blocks);
    }

    /// <summary>
    /// Prints one &gt; per level of indent. A row calls this method again for its columns and joins
    /// them with a slash, so a column with two blocks still contains a line break. Block types
    /// without a case are printed as "rule".
    /// </summary>
    static string Read(IEnumerable<PageBlock> blocks) =>
        string.Join('\n', blocks.Select(block => new string('>', block.Indent) + block switch
        {
            PageWords words => $"{(words.Level > 0 ? $"h{words.Level} " : "")}{words.Bullet}{words.Text}"
                + string.Concat(words.Links.Select(link => $" [{words.Text[link.Start..link.End]}: {link.Address.OriginalString}]")),
            PagePicture picture => $"img {picture.Address} {picture.Width} {picture.Link}".TrimEnd(),
            PageButton button => $"button {button.Text} {button.Link}{button.Form?.Action}",
            PageField field => $"{field.Kind} {field.Name}={field.Value} {string.Join('|', field.Options.Select(option => option.Text))}".TrimEnd(),
            PageRow row => string.Join(" / ", row.Columns.Select(Read)),
            _ => "rule",
        }));

    /// <summary>
    /// Unclosed tags are accepted. Links with a javascript or file address keep their text but lose
    /// the link, password fields are left out, and fields or buttons outside a form give nothing.
    /// An escaped less-than sign is followed by an invisible word joiner, so that it cannot start a
    /// rich text tag. The replacements in the assertion let the link in the third case be reported
    /// in relative or absolute form.
    /// </summary>
    [Theory]
    [InlineData("<h1>Wool</h1>\n  <p>It <b>grows</b>\n on  lintlings.<br> Soft.</p>tail", "h1 Wool\nIt <b>grows</b> on lintlings.\nSoft.\ntail")]
    [InlineData("<ul><li>a<li>b<ol><li>c</ol></ul><blockquote>d</blockquote>", ">•a\n>•b\n>>1.c\n>d")]
    [InlineData("<p>See <a href='a.html'>this</a>.", "See <color=#12625D><b>this</b></color>. [this: a.html]")]
    [InlineData("<a href='javascript:alert(1)'>x</a><a href='file:///etc/passwd'>y</a><a href='mailto:a@b.c'>z</a>",
        "xy<color=#12625D><b>z</b></color> [z: mailto:a@b.c]")]
    [InlineData("1 &lt;b&gt; 2<script>bad()</script><style>p{}</style><p hidden>no</p>", "1 <\u2060b> 2")]
    [InlineData("<a href='/x'><img src='k.png' width=40></a><hr><a class=button href='/y'>Go</a>",
        "img https://game.test/help/k.png 40 https://game.test/x\nrule\nbutton Go https://game.test/y")]
    [InlineData("Shop<div class=row><div><h2>Coins</h2>A purse</div> <p>100</p></div>all", "Shop\nh2 Coins\nA purse / 100\nall")]
    [InlineData("<form action='/buy'><input name=n value=1><input type=password name=p>"
        + "<select name=s><option value=a>A<option value=b selected>B</select><button>Buy</button></form>",
        "Line n=1\nChoice s=b A|B\nbutton Buy https://game.test/buy")]
    [InlineData("<input name=n><button>Nobody</button>", "")]
    public void WebPageIsConvertedToSupportedElements(string html, string expected) =>
        Assert.Equal(expected.Replace("a.html]", "https://game.test/help/a.html]"), Read(html).Replace(": a.html]", ": https://game.test/help/a.html]"));

    /// <summary>
    /// The word sits below 5,000 open elements and is dropped, so the result is empty.
    /// </summary>
    [Fact]
    public void ExcessivelyNestedWebPageIsCutOff() =>
        Assert.Equal("", Read(string.Concat(Enumerable.Repeat("<div>", 5_000)) + "deep"));
}

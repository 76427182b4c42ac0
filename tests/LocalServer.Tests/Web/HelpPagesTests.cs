using System.Text.RegularExpressions;

namespace LocalServer;

public sealed partial class HelpPagesTests() : ServerTest(isGame: true)
{
    [Fact]
    public void EveryHelpPageAndItsLinksExistInBothLanguages()
    {
        foreach (var book in Server.Tables.helpBookData.values)
        {
            var english = Open(book.url, "en");
            Assert.NotEqual(english, Open(book.url, "ja"));
            Assert.Equal(english, Open(book.url, "th,en;q=0.5"));
            Assert.All(Link().Matches(english), link => Open(link.Groups[1].Value, "en"));
        }
        Assert.Equal(404, HelpPages.Find("help/../en/pets", "ja").Status);
    }

    static string Open(string url, string language)
    {
        var answer = HelpPages.Find(url.Trim('/'), language);
        Assert.True(answer.Status == 200, url);
        return System.Text.Encoding.UTF8.GetString(answer.Body);
    }

    [GeneratedRegex("href=\"(.*?)\"")] private static partial Regex Link();
}

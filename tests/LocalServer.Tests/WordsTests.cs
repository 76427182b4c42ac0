namespace LocalServer;

public class WordsTests
{
    [Fact]
    public void CombinedTextIsTranslatedIntoEachLanguage()
    {
        var text = new Words("For {0}: {1:#,0}", "「{0}」{1:#,0}").With(new Words("deeds", "功績"), 1200) + "\n" + new Words("Low Loom", "低織り");
        Assert.Equal(("For deeds: 1,200\nLow Loom", "「功績」1,200\n低織り"), (text.In("en-GB,en;q=0.5"), text.In("ja-JP")));
    }
}

public sealed class WordNGChatDataTests : IDisposable
{
    public void Dispose() => GlobalResources.instance.wordOKData.Clear();

    static byte[] File(string words) => TableFile.Write([.. words.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word =>
    {
        using var writer = new BinaryStreamWriter();
        writer.WriteString(word, isLongLen: false);
        return writer.ToBytes();
    })]);

    [Theory]
    [InlineData("ab", "cabd", "xcabdx ab", "xcabdx **")]
    [InlineData("ab", "cabd", "cabdcabd", "cabdcabd")]
    [InlineData("ab", "cabd", "cacabdbd ab", "cacabdbd **")]
    [InlineData("bd", "a", "bad", "*a*")]
    [InlineData("Ab", "", "ab Ab", "ab **")]
    public void ForbiddenWordsAreMasked(string forbidden, string allowed, string text, string expected)
    {
        var table = new WordNGChatData();
        table.Create(File(forbidden));
        GlobalResources.instance.wordOKData.Create(File(allowed));
        Assert.Equal(expected, table.ChangeString(text));
    }
}

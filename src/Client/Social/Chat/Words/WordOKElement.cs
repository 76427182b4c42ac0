public sealed class WordOKElement : ITableRecord
{
    public string OKWord = "";

    public void Fields(RecordCodec c) => c.Str8(ref OKWord);
}

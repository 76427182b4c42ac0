public sealed class WordNGChatElement : ITableRecord
{
    public string NGWord = "";

    public void Fields(RecordCodec c) => c.Str8(ref NGWord);
}

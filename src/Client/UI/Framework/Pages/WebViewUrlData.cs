/// <summary>Pages of the shop, and whether each of them has a back button.</summary>
public sealed class WebViewUrlData : DataParseAllDicAbstract<string, WebViewUrlElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, page => page.url);

    public WebViewUrlElement? Find(string url) => FindInternal(url);
}

public sealed class WebViewUrlElement : ITableRecord
{
    public string url = "";
    public bool back_btn_enable;

    public void Fields(RecordCodec c)
    {
        c.Str8(ref url);
        c.Bool(ref back_btn_enable);
    }
}

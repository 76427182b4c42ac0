/// <summary>Table of the web pages that NPCs open.</summary>
public sealed class NPCUrlData : DataParseAllDicAbstract<int, NPCUrlElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, page => page.shopNo);

    public string? Find(int shopNo) => FindInternal(shopNo).url;
}

public struct NPCUrlElement : ITableRecord
{
    public int shopNo;
    public string? url;

    public void Fields(RecordCodec c)
    {
        c.I32(ref shopNo);
        url = c.Str8(nameof(url));
    }
}

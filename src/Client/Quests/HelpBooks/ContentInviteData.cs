/// <summary>Table that assigns help pages to the windows that they explain.</summary>
public sealed class ContentInviteData : DataParseAllDicAbstract<byte, ContentInviteElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadByte(), ReadElement, link => link.ui_id);

    public ContentInviteElement? Find(int uiid) => FindInternal((byte)uiid);
}

public sealed class ContentInviteElement : ITableRecord
{
    /// <summary>ID of the window in <see cref="UiWindowNameEnum"/>.</summary>
    public byte ui_id;

    /// <summary>ID of the help page; 0 for none.</summary>
    public byte help_book_id;

    public bool isEnable => help_book_id != 0;

    public void Fields(RecordCodec c)
    {
        c.U8(ref ui_id);
        c.U8(ref help_book_id, "HelpBook");
    }
}

/// <summary>Table of the help pages.</summary>
public sealed class HelpBookData : DataParseAllDicAbstract<byte, HelpBookElement>
{
    public override bool Create(byte[]? bytes) =>
        Create("HelpBook", bytes, reader => reader.ReadByte(), ReadElement, book => book.helpNo);

    public HelpBookElement? Find(byte helpNo) => FindInternal(helpNo);

    /// <summary>Finds the help page that explains a window.</summary>
    public HelpBookElement? Find(UiWindowNameEnum invite) =>
        tables.contentInviteData.Find((int)invite) is { isEnable: true } link ? Find(link.help_book_id) : null;
}

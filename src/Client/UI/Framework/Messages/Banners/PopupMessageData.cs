/// <summary>Table of the news that are shown in towns, with their times.</summary>
public sealed class PopupMessageData : DataParseAllDicAbstract<int, PopupMessageElement>
{
    public override bool Create(byte[]? bytes) => Create("PopupMessage", bytes, reader => reader.ReadInt(), ReadElement, message => message.id);

    public PopupMessageElement? Find(int id) => FindInternal(id);
}

public sealed class PopupMessageElement : ITableRecord
{
    public int id;

    /// <summary>Languages of the players who see this news; empty means all languages.</summary>
    public PermitLanguage permitLanguage = new("");

    public string message = "";
    public string startDate = "", endDate = "", startTime = "", endTime = "";

    /// <summary>ID of the NPC who can tell more about the news; 0 if there is none.</summary>
    public int npcNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        permitLanguage = new(c.Str8(nameof(permitLanguage)));
        c.Str8(ref message, id, column: 1);
        c.Str8(ref startDate);
        c.Str8(ref endDate);
        c.Str8(ref startTime);
        c.Str8(ref endTime);
        c.I32(ref npcNo, "NPCs");
    }
}

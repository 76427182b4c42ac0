/// <summary>Table of the workbenches that a guild's workshop can have.</summary>
public sealed class GuildRoomHouseSlotData : DataParseAllDicAbstract<int, GuildRoomHouseSlotElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, slot => slot.id);

    public GuildRoomHouseSlotElement? Find(int id) => FindInternal(id);
}

public sealed class GuildRoomHouseSlotElement : ITableRecord
{
    public int id;

    /// <summary>Not 0 for workbenches that every hall has from the start.</summary>
    public int default_open;

    /// <summary>Lowest level of the guild's hall at which the workbench is available.</summary>
    public int need_level;

    public int guild_point;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref default_open);
        c.I32(ref need_level);
        c.I32(ref guild_point);
    }
}

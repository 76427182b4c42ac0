/// <summary>Table of the prices for additional rental slots, each of which holds one piece of rented land.</summary>
public sealed class GuildRoomRentalSectionData : DataParseAllDicAbstract<int, GuildRoomRentalSectionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, section => section.id);

    public GuildRoomRentalSectionElement? Find(int id) => FindInternal(id);
}

public sealed class GuildRoomRentalSectionElement : ITableRecord
{
    public int id, guild_point;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref guild_point);
    }
}

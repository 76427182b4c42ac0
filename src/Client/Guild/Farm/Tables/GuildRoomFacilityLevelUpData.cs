/// <summary>Table of the levels that a farm can reach for a kind of plot. Each kind has its own list of levels.</summary>
public sealed class GuildRoomFacilityLevelUpData : DataParseAllListAbstract<int, GuildRoomFacilityLevelUpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.id);

    public GuildRoomFacilityLevelUpElement? FindInLevel(int id, int level) => FindInternal(id).Find(row => row.level == level);

    /// <summary>Returns the level reached with this experience; an empty element of level 0 if there is none.</summary>
    public GuildRoomFacilityLevelUpElement FindInExp(int id, int exp) =>
        FindInternal(id).Where(row => row.exp <= exp && row.level > 0).MaxBy(row => row.level) ?? new();
}

public sealed class GuildRoomFacilityLevelUpElement : ITableRecord
{
    public int id, level;

    /// <summary>Number of plots that this level adds to the farm's basic number.</summary>
    public int section_count;

    /// <summary>Total experience needed for the level.</summary>
    public int exp;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref level);
        c.I32(ref section_count);
        c.I32(ref exp);
    }
}

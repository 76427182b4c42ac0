/// <summary>How the parts of a farm grow: one list of levels for each of them.</summary>
public sealed class GuildRoomFacilityLevelUpData : DataParseAllListAbstract<int, GuildRoomFacilityLevelUpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.id);

    public GuildRoomFacilityLevelUpElement? FindInLevel(int id, int level) => FindInternal(id).Find(row => row.level == level);

    /// <summary>The level that is reached; an empty one of level 0 if there is none.</summary>
    public GuildRoomFacilityLevelUpElement FindInExp(int id, int exp) =>
        FindInternal(id).Where(row => row.exp <= exp && row.level > 0).MaxBy(row => row.level) ?? new();
}

public sealed class GuildRoomFacilityLevelUpElement : ITableRecord
{
    public int id, level;

    /// <summary>Plots beyond those that the farm has by itself.</summary>
    public int section_count;

    /// <summary>All that is needed for it since the beginning.</summary>
    public int exp;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref level);
        c.I32(ref section_count);
        c.I32(ref exp);
    }
}

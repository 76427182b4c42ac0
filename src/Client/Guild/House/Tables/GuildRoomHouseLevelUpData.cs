/// <summary>What each level of a guild's hall brings.</summary>
public sealed class GuildRoomHouseLevelUpData : DataParseAllDicAbstract<int, GuildRoomHouseLevelUpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public GuildRoomHouseLevelUpElement? FindInLevel(int level) => FindInternal(level);
}

public sealed class GuildRoomHouseLevelUpElement : ITableRecord
{
    public int level = 1;

    /// <summary>All that is needed for it since the beginning.</summary>
    public int exp;

    /// <summary>How much the guild can store.</summary>
    public int stone_max, wood_max;

    /// <summary>The most guild points that one piece of furniture may take.</summary>
    public int use_gp_max;

    /// <summary>How many pieces may stand on the floor.</summary>
    public int floor_obj_max;

    public void Fields(RecordCodec c)
    {
        c.I32(ref level);
        c.I32(ref exp);
        c.I32(ref stone_max);
        c.I32(ref wood_max);
        c.I32(ref use_gp_max);
        c.I32(ref floor_obj_max);
    }
}

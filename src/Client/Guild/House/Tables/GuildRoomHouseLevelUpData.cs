/// <summary>Table of the levels of a guild's hall.</summary>
public sealed class GuildRoomHouseLevelUpData : DataParseAllDicAbstract<int, GuildRoomHouseLevelUpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public GuildRoomHouseLevelUpElement? FindInLevel(int level) => FindInternal(level);
}

public sealed class GuildRoomHouseLevelUpElement : ITableRecord
{
    public int level = 1;

    /// <summary>Total experience that the hall needs for the level.</summary>
    public int exp;

    /// <summary>Highest amounts of stone and of wood that the guild can store.</summary>
    public int stone_max, wood_max;

    /// <summary>Highest number of guild points that can be spent on a piece of furniture.</summary>
    public int use_gp_max;

    /// <summary>Highest number of pieces of furniture on the floor of the hall.</summary>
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

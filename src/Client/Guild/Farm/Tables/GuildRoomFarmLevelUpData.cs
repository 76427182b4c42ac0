/// <summary>Table of the levels of whole farms. Each type of farm has its own list of levels.</summary>
public sealed class GuildRoomFarmLevelUpData : DataParseAllListAbstract<int, GuildRoomFarmLevelUpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.id);

    public GuildRoomFarmLevelUpElement? FindInLevel(int id, int level) => FindInternal(id).Find(row => row.level == level);

    /// <summary>Returns the level reached with this experience; an empty element of level 0 if there is none.</summary>
    public GuildRoomFarmLevelUpElement FindInExp(int id, int exp) =>
        FindInternal(id).Where(row => row.exp <= exp && row.level > 0).MaxBy(row => row.level) ?? new();
}

public sealed class GuildRoomFarmLevelUpElement : ITableRecord
{
    public int id, level;

    /// <summary>Total experience needed for the level.</summary>
    public int exp;

    /// <summary>Number of plots on the farm at this level: field, fish, mine and tree plots.</summary>
    public int farm_amount, fish_amount, mine_amount, tree_amount;

    public int GetSectionCount(int farm_kind) => (GuildRoomFarmKind)farm_kind switch
    {
        GuildRoomFarmKind.kField => farm_amount,
        GuildRoomFarmKind.kFish => fish_amount,
        GuildRoomFarmKind.kTree => tree_amount,
        GuildRoomFarmKind.kMine => mine_amount,
        _ => 0,
    };

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref level);
        c.I32(ref exp);
        c.SkipStr8();
        c.I32(ref farm_amount);
        c.I32(ref fish_amount);
        c.I32(ref mine_amount);
        c.I32(ref tree_amount);
    }
}

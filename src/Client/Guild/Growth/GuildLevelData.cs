/// <summary>Table of the conditions that a guild must meet for each guild level. Only the server has this table.</summary>
public sealed class GuildLevelData : DataParseAllDicAbstract<int, GuildLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public GuildLevelElement? Find(int level) => FindInternal(level);
}

public sealed class GuildLevelElement : ITableRecord
{
    public int level;
    public int member_cnt;

    /// <summary>Price of the level in guild points.</summary>
    public long guild_point;

    /// <summary>IDs of guild skills, and how many of these skills the guild must have learned for the level.</summary>
    public int[] skills = new int[3];
    public int skill_learn_cnt;

    public void Fields(RecordCodec c)
    {
        c.I32(ref level);
        c.I32(ref member_cnt);
        c.I64(ref guild_point);
        c.Each(skills, (c, ref skill) => c.I32(ref skill));
        c.I32(ref skill_learn_cnt);
    }
}

/// <summary>Conditions for the levels of a guild. Only the server has this table.</summary>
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

    /// <summary>Skills of which the guild needs some, and how many of them it needs.</summary>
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

/// <summary>What a guild needs to reach a level. Only the server has it.</summary>
public sealed class GuildLevelData : DataParseAllDicAbstract<int, GuildLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, level => level.level);

    public GuildLevelElement? Find(int level) => FindInternal(level);
}

public sealed class GuildLevelElement : ITableRecord
{
    public int level;
    public int member_cnt;

    /// <summary>Points, which it costs.</summary>
    public long guild_point;

    public void Fields(RecordCodec c)
    {
        c.I32(ref level);
        c.I32(ref member_cnt);
        c.I64(ref guild_point);
    }
}

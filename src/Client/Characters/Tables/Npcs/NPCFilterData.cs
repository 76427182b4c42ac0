/// <summary>
/// Table that shows NPCs only to certain players, by rank, number of rebirths and level. NPCs without a row are visible to all players.
/// </summary>
public sealed class NPCFilterData : DataParseAllListAbstract<int, NPCFilterElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, filter => filter.npc_id);

    public bool IsDisplay(int npc_id, int wvw_rank, int reincarnation, int level) => FindInternal(npc_id) is var filters
        && (filters.Count == 0 || filters.Exists(filter =>
            filter.wvw_rank.IsInRange(wvw_rank) && filter.reincarnation.IsInRange(reincarnation) && filter.level.IsInRange(level)));
}

public sealed class NPCFilterElement : ITableRecord
{
    public int npc_id;
    public Range wvw_rank, reincarnation, level;

    public struct Range
    {
        public int lower_limit, upper_limit;

        public readonly bool IsInRange(int value) => lower_limit <= value && value <= upper_limit;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref npc_id, "NPCs");
        Limits(c, ref wvw_rank, nameof(wvw_rank));
        Limits(c, ref reincarnation, nameof(reincarnation));
        Limits(c, ref level, nameof(level));
    }

    static void Limits(RecordCodec c, ref Range range, string name)
    {
        c.I32(ref range.lower_limit, name: name + "_min");
        c.I32(ref range.upper_limit, name: name + "_max");
    }
}

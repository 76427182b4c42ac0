/// <summary>Experience that a bead needs for each level. The levels must have no gaps.</summary>
public sealed class GrowSoulOrbLevelData : DataParseAllDicAbstract<int, GrowSoulOrbLevelElement>
{
    public int maxLv => field > 0 ? field : field = FindAllInternal(_ => true).Select(row => row.level).DefaultIfEmpty().Max();

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public GrowSoulOrbLevelElement? Find(int level) => FindInternal(level);

    /// <summary>Experience from a level to the next; 0 on the last level.</summary>
    public long GetNeedExp(GrowSoulOrbLevelElement row) => (Find(Math.Min(row.level + 1, maxLv))?.exp ?? row.exp) - row.exp;

    /// <summary>Level that a bead reaches with the given experience.</summary>
    /// <param name="points">Total experience, counted from the first level.</param>
    /// <param name="limitLevel">Highest level to consider.</param>
    /// <param name="firstLevel">Level that the bead already has.</param>
    public GrowSoulOrbLevelElement? GetReached(long points, int limitLevel, int firstLevel)
    {
        GrowSoulOrbLevelElement? reached = null;
        for (var level = firstLevel; level <= limitLevel && Find(level) is { } row && (reached is null || row.exp <= points); level++)
            reached = row;
        return reached;
    }
}

public sealed class GrowSoulOrbLevelElement : ITableRecord
{
    public int level;

    /// <summary>Total experience for this level, counted from the first level.</summary>
    public long exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.I64(ref exp);
        c.Skip(4);
    }
}

/// <summary>Table of the experience that a bead (soul orb) needs for each level. The levels must be consecutive.</summary>
public sealed class GrowSoulOrbLevelData : DataParseAllDicAbstract<int, GrowSoulOrbLevelElement>
{
    public int maxLv => field > 0 ? field : field = FindAllInternal(_ => true).Select(row => row.level).DefaultIfEmpty().Max();

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public GrowSoulOrbLevelElement? Find(int level) => FindInternal(level);

    /// <summary>Experience that is needed from this level to the next; 0 at the maximum level.</summary>
    public long GetNeedExp(GrowSoulOrbLevelElement row) => (Find(Math.Min(row.level + 1, maxLv))?.exp ?? row.exp) - row.exp;

    /// <summary>Level that a bead (soul orb) reaches with the given experience.</summary>
    /// <param name="points">Total experience, counted from level 1.</param>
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

    /// <summary>Total experience that is needed for this level, counted from level 1.</summary>
    public long exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.I64(ref exp);
        c.Skip(4);
    }
}

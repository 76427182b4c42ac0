/// <summary>How much experience a soul orb needs for each level. There must be no gap.</summary>
public sealed class GrowSoulOrbLevelData : DataParseAllDicAbstract<int, GrowSoulOrbLevelElement>
{
    public int maxLv => field > 0 ? field : field = FindAllInternal(_ => true).Select(row => row.level).DefaultIfEmpty().Max();

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public GrowSoulOrbLevelElement? Find(int level) => FindInternal(level);

    /// <summary>What leads from a level to the next; nothing on the last one.</summary>
    public long GetNeedExp(GrowSoulOrbLevelElement row) => (Find(Math.Min(row.level + 1, maxLv))?.exp ?? row.exp) - row.exp;

    /// <summary>The level that so much experience reaches, counted from the first level on.</summary>
    /// <param name="points">The experience.</param>
    /// <param name="limitLevel">Where it ends.</param>
    /// <param name="firstLevel">The level that is reached already.</param>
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

    /// <summary>All that is needed from the first level on.</summary>
    public long exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.I64(ref exp);
        c.Skip(4);
    }
}

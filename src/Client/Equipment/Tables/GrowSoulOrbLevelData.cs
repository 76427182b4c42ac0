/// <summary>How much experience a soul orb needs for each level.</summary>
public sealed class GrowSoulOrbLevelData : DataParseAllDicAbstract<int, GrowSoulOrbLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public GrowSoulOrbLevelElement? Find(int level) => FindInternal(level);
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

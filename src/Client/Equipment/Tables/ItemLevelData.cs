/// <summary>Table of the experience that equipment needs for each upgrade level.</summary>
public class ItemLevelData : DataParseAllDicAbstract<int, ItemLevelElement>
{
    public int maxLv => FindAllInternal(_ => true).Select(row => row.level).DefaultIfEmpty().Max();

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, level => level.level);

    public ItemLevelElement? Find(int level) => FindInternal(level);

    /// <summary>Experience that is needed from this level to the next; 0 at the maximum level.</summary>
    public long GetNeedExp(ItemLevelElement element) => element.GetNeedExp(this);
}

/// <summary>
/// Table of the experience that job rings need for each upgrade level. It has fewer columns than the table for other equipment.
/// </summary>
public sealed class ItemLevelFeatureRingData : ItemLevelData
{
    protected override ItemLevelElement ReadElement(RecordCodec codec)
    {
        var level = new ItemLevelElement();
        level.Fields(codec, unused: 0);
        return level;
    }
}

public sealed class ItemLevelElement : ITableRecord
{
    long? _needExp;

    public int level;

    /// <summary>Total experience that is needed for this level, counted from level 1.</summary>
    public long exp;

    public long GetNeedExp(ItemLevelData table) => _needExp ??= (table.Find(Math.Min(level + 1, table.maxLv))?.exp ?? exp) - exp;

    public void Fields(RecordCodec c) => Fields(c, unused: 8);

    internal void Fields(RecordCodec c, int unused)
    {
        c.I16(ref level);
        c.Skip(unused);
        c.I64(ref exp);
    }
}

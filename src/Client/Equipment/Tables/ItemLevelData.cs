/// <summary>Experience that equipment needs for each upgrade level.</summary>
public class ItemLevelData : DataParseAllDicAbstract<int, ItemLevelElement>
{
    public int maxLv => FindAllInternal(_ => true).Select(row => row.level).DefaultIfEmpty().Max();

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, level => level.level);

    public ItemLevelElement? Find(int level) => FindInternal(level);

    /// <summary>Experience from a level to the next; 0 on the last level.</summary>
    public long GetNeedExp(ItemLevelElement element) => element.GetNeedExp(this);
}

/// <summary>Experience that job rings need for each upgrade level. Their table has fewer columns.</summary>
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

    /// <summary>Total experience for this level, counted from the first level.</summary>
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

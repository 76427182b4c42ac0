/// <summary>
/// Levels to which equipment can be upgraded beyond its last ordinary level. Each level has a date from which on it is open.
/// </summary>
public sealed class ItemLimitOverLevelData : DataParseAllDicAbstract<int, ItemLimitOverLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public int GetMaxLv(DateTime now) => FindAllInternal(row => row.startPeriod <= now).Select(row => row.level).DefaultIfEmpty().Max();

    /// <summary>Highest open level for an item, which also depends on its rank.</summary>
    public int GetMaxLv(InventoryListResponsePacket.Bag item, DateTime now) =>
        tables.constData.enableSplitEquipSpecialUpgrade ? GetMaxLv(now) : Math.Min(GetMaxLv(now), 2 * item.itemElement?.itemLv ?? 0);

    /// <summary>Entry for a level; if the level is not open yet, the last open one.</summary>
    public ItemLimitOverLevelElement? Find(int level, DateTime now) => FindInternal(Math.Min(level, GetMaxLv(now))) is { } row && row.startPeriod <= now ? row : null;
}

public sealed class ItemLimitOverLevelElement : TableSetMember, ITableRecord
{
    public int level;

    /// <summary>Total experience for this level, counted from the first level.</summary>
    public long exp;
    public DateTime startPeriod;

    /// <summary>Experience to the next level; 0 on the last open level.</summary>
    public long GetNeedExp(DateTime now) => (tables.itemLimitOverLevelData.Find(level + 1, now)?.exp ?? exp) - exp;

    public void Fields(RecordCodec c)
    {
        c.I16(ref level);
        c.I64(ref exp);
        c.Skip(4);
        if (c.buildVersion > 0 && c.Str8(nameof(startPeriod)) is { Length: > 0 } date)
            startPeriod = DataAbstract.ParseDateTime(date, DataAbstract.UnlimitStartDate);
    }
}

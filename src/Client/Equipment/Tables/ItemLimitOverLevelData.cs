/// <summary>
/// Table of the levels that equipment can gain beyond its normal maximum level. Each level is unlocked on a certain date.
/// </summary>
public sealed class ItemLimitOverLevelData : DataParseAllDicAbstract<int, ItemLimitOverLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public int GetMaxLv(DateTime now) => FindAllInternal(row => row.startPeriod <= now).Select(row => row.level).DefaultIfEmpty().Max();

    /// <summary>Number of levels that an item can currently gain beyond its normal maximum. Items of a low rank can gain fewer.</summary>
    public int GetMaxLv(InventoryListResponsePacket.Bag item, DateTime now) =>
        tables.constData.enableSplitEquipSpecialUpgrade ? GetMaxLv(now) : Math.Min(GetMaxLv(now), 2 * item.itemElement?.itemLv ?? 0);

    /// <summary>Record of a level beyond the normal maximum. If the level is not unlocked yet, returns the highest unlocked one.</summary>
    public ItemLimitOverLevelElement? Find(int level, DateTime now) => FindInternal(Math.Min(level, GetMaxLv(now))) is { } row && row.startPeriod <= now ? row : null;
}

public sealed class ItemLimitOverLevelElement : TableSetMember, ITableRecord
{
    public int level;

    /// <summary>Total experience that is needed for this level, counted from the normal maximum level.</summary>
    public long exp;
    public DateTime startPeriod;

    /// <summary>Experience that is needed for the next level; 0 at the highest unlocked level.</summary>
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

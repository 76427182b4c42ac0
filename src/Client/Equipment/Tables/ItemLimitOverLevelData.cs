/// <summary>How far equipment can be brought past its last level. More levels open from time to time.</summary>
public sealed class ItemLimitOverLevelData : DataParseAllDicAbstract<int, ItemLimitOverLevelElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, row => row.level);

    public int GetMaxLv(DateTime now) => FindAllInternal(row => row.startPeriod <= now).Select(row => row.level).DefaultIfEmpty().Max();

    /// <summary>The same for one item, which its rank holds back.</summary>
    public int GetMaxLv(InventoryListResponsePacket.Bag item, DateTime now) =>
        tables.constData.enableSplitEquipSpecialUpgrade ? GetMaxLv(now) : Math.Min(GetMaxLv(now), 2 * item.itemElement?.itemLv ?? 0);

    /// <summary>A level that is not open yet stands for the last one that is.</summary>
    public ItemLimitOverLevelElement? Find(int level, DateTime now) => FindInternal(Math.Min(level, GetMaxLv(now))) is { } row && row.startPeriod <= now ? row : null;
}

public sealed class ItemLimitOverLevelElement : TableSetMember, ITableRecord
{
    public int level;

    /// <summary>All that is needed from the first level on.</summary>
    public long exp;
    public DateTime startPeriod;

    /// <summary>What leads to the next level; nothing on the last one that is open.</summary>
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

/// <summary>
/// Table of the prizes of all draws that are paid with items. The server draws from it, and clients show the chances that follow from it.
/// </summary>
public sealed class GameGachaPrizeData : DataParseAllListAbstract<int, GameGachaPrizeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.box);

    /// <summary>Prizes of a box at this time. Some are there only in their season.</summary>
    public List<GameGachaPrizeElement> Find(int box, DateTime now) =>
        FindInternal(box).FindAll(prize => tables.scheduleData.Find(prize.schedule)?.CheckEnable(now) ?? true);

    /// <summary>Chance of winning an item in a draw, in percent.</summary>
    public double GetChance(int box, int item, DateTime now)
    {
        var prizes = Find(box, now);
        return prizes.Count == 0 ? 0 : 100.0 * prizes.Where(prize => prize.item == item).Sum(prize => prize.share) / prizes.Sum(prize => prize.share);
    }
}

public sealed class GameGachaPrizeElement : ITableRecord
{
    public int box, item;

    /// <summary>Number of pieces of the prize.</summary>
    public short count;

    /// <summary>Weight of the prize against the others; in boxes that run out, the number of such prizes.</summary>
    public short share;

    /// <summary>Rarity from 0 to 2, which decides how the prize is presented.</summary>
    public byte rare;

    /// <summary>Whether winning this prize opens the next box.</summary>
    public bool isReset;
    public int schedule;

    public void Fields(RecordCodec c)
    {
        c.I32(ref box);
        c.I32(ref item, "Items");
        c.I16(ref count);
        c.I16(ref share);
        c.U8(ref rare);
        c.Bool(ref isReset);
        c.I32(ref schedule, "ScheduleSetting");
    }
}

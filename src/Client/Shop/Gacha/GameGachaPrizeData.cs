/// <summary>
/// Table of the prizes in all prize draws that are paid with items. The server selects prizes from it, and clients use it to show the
/// probabilities.
/// </summary>
public sealed class GameGachaPrizeData : DataParseAllListAbstract<int, GameGachaPrizeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.box);

    /// <summary>Returns the prizes that a prize box contains at this time. Some prizes are only available in a certain season.</summary>
    public List<GameGachaPrizeElement> Find(int box, DateTime now) =>
        FindInternal(box).FindAll(prize => tables.scheduleData.Find(prize.schedule)?.CheckEnable(now) ?? true);

    /// <summary>Returns the probability, in percent, of winning an item in one draw.</summary>
    public double GetChance(int box, int item, DateTime now)
    {
        var prizes = Find(box, now);
        return prizes.Count == 0 ? 0 : 100.0 * prizes.Where(prize => prize.item == item).Sum(prize => prize.share) / prizes.Sum(prize => prize.share);
    }
}

public sealed class GameGachaPrizeElement : ITableRecord
{
    public int box, item;

    /// <summary>Number of pieces of the item that the winner gets.</summary>
    public short count;

    /// <summary>
    /// Weight of the prize when one is selected at random. In boxes with a limited number of prizes, how often the box contains this prize.
    /// </summary>
    public short share;

    /// <summary>Rarity from 0 to 2, which determines the animation that presents the prize.</summary>
    public byte rare;

    /// <summary>Whether winning this prize unlocks the next prize box.</summary>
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

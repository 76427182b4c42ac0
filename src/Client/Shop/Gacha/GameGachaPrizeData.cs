/// <summary>What the draws and boxes hold that are paid with things. The server draws by it, and clients show the chances that follow from it.</summary>
public sealed class GameGachaPrizeData : DataParseAllListAbstract<int, GameGachaPrizeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.box);

    /// <summary>What is in a box at a moment: the best prizes come and go with the seasons.</summary>
    public List<GameGachaPrizeElement> Find(int box, DateTime now) =>
        FindInternal(box).FindAll(prize => tables.scheduleData.Find(prize.schedule)?.CheckEnable(now) ?? true);

    /// <summary>How likely a draw brings an item, in percent.</summary>
    public double GetChance(int box, int item, DateTime now)
    {
        var prizes = Find(box, now);
        return prizes.Count == 0 ? 0 : 100.0 * prizes.Where(prize => prize.item == item).Sum(prize => prize.share) / prizes.Sum(prize => prize.share);
    }
}

public sealed class GameGachaPrizeElement : ITableRecord
{
    public int box, item;

    /// <summary>How many pieces a prize is.</summary>
    public short count;

    /// <summary>How likely it is beside the others; where a box becomes empty, how many of it there are.</summary>
    public short share;

    /// <summary>0 to 2, as the show of a draw knows it.</summary>
    public byte rare;

    /// <summary>Drawing it opens the next box.</summary>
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

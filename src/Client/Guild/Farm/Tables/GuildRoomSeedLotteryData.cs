/// <summary>Table of the possible harvests of each seed. One of them is chosen at random.</summary>
public sealed class GuildRoomSeedLotteryData : DataParseAllListAbstract<int, GuildRoomSeedLotteryElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, draw => draw.id);

    public List<GuildRoomSeedLotteryElement> FindAll(int id) => FindInternal(id);

    /// <summary>
    /// Returns the shortest and the longest time until a fish bites. Harvests that need a plot of good quality are ignored for the shortest
    /// time.
    /// </summary>
    public bool GetFishTime(int id, out TimeSpan min, out TimeSpan max)
    {
        min = TimeSpan.FromDays(365);
        max = TimeSpan.Zero;
        foreach (var draw in FindAll(id))
        {
            if (draw.bonus == 0 && draw.fish_time < min)
                min = draw.fish_time;
            if (draw.fish_time > max)
                max = draw.fish_time;
        }
        return true;
    }
}

public sealed class GuildRoomSeedLotteryElement : ITableRecord
{
    public const int kItemCount = 5;

    public struct LotteryInfo
    {
        public int item;

        /// <summary>Probability that the harvest contains the item, from 0 to 1.</summary>
        public float rate;
        public int count;

        internal static void Fields(RecordCodec c, ref LotteryInfo info)
        {
            c.I32(ref info.item, "Items");
            c.F32(ref info.rate);
            c.I32(ref info.count);
        }
    }

    public int id;

    /// <summary>Not 0 if the harvest is only possible on plots of good quality.</summary>
    public int bonus;

    public readonly LotteryInfo[] items = new LotteryInfo[kItemCount];

    /// <summary>Time until the fish bites.</summary>
    public TimeSpan fish_time;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref bonus);
        c.Each(items, LotteryInfo.Fields);
        fish_time = DataAbstract.ParseTimeSpan(c.Str8(nameof(fish_time)), TimeSpan.Zero);
    }
}

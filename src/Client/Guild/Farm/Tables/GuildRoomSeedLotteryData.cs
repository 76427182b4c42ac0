/// <summary>What a harvest may bring: one of the draws of its seed.</summary>
public sealed class GuildRoomSeedLotteryData : DataParseAllListAbstract<int, GuildRoomSeedLotteryElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, draw => draw.id);

    public List<GuildRoomSeedLotteryElement> FindAll(int id) => FindInternal(id);

    /// <summary>How soon a fish may bite, and how late. A plot that does well has no part in the shortest time.</summary>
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

        /// <summary>Between 0 and 1: how likely it is.</summary>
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

    /// <summary>Not 0 for a draw that only a plot gets which does well.</summary>
    public int bonus;

    public readonly LotteryInfo[] items = new LotteryInfo[kItemCount];

    /// <summary>How long a catch takes.</summary>
    public TimeSpan fish_time;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref bonus);
        c.Each(items, LotteryInfo.Fields);
        fish_time = DataAbstract.ParseTimeSpan(c.Str8(nameof(fish_time)), TimeSpan.Zero);
    }
}

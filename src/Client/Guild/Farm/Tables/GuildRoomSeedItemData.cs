using static GuildRoomFarmKind;

/// <summary>What can grow on a farm: seeds, baits, and what trees and veins bring by themselves.</summary>
public sealed class GuildRoomSeedItemData : DataParseAllDicAbstract<int, GuildRoomSeedItemElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRoomSeedItemTable", bytes, reader => reader.ReadInt(), ReadElement, seed => seed.id);

    public GuildRoomSeedItemElement? Find(int id) => FindInternal(id);

    /// <summary>What is on offer for a kind of plot.</summary>
    /// <param name="kind">The kind.</param>
    /// <param name="level">How far that part of the farm has come.</param>
    /// <param name="now">By the server's clock.</param>
    public List<int> FindAll(int kind, int level, DateTime now) =>
        [.. FindAllInternal(seed => seed.kind == kind && seed.need_level <= level && seed.IsOffered(now)).Select(seed => seed.id)];

    public int GetTreeSeedID() => FirstOf(kTree);
    public int GetMineSeedID() => FirstOf(kMine);

    /// <summary>How long it grows at most; false if there is no such seed.</summary>
    public bool GetHarvestTime(int seed_id, out TimeSpan harvest_time)
    {
        var seed = Find(seed_id);
        harvest_time = seed?.GetHarvestTime() ?? TimeSpan.Zero;
        return seed is not null;
    }

    int FirstOf(GuildRoomFarmKind kind) => values.FirstOrDefault(seed => seed.kind == (int)kind)?.id ?? 0;
}

public sealed class GuildRoomSeedItemElement : TableSetMember, ITableRecord
{
    /// <summary>The number of the item. What grows by itself has a number that no item has.</summary>
    public int id;
    public int kind;
    public TimeSpan harvest_time;
    public int need_item;

    /// <summary>What it costs who does not have one.</summary>
    public int cost;

    /// <summary>The day of the week on which it is offered, from Sunday as 0; -1 for all.</summary>
    public int day_of_week;

    /// <summary>What it brings on a field or in the water, and what trees and veins bring: keys of <see cref="GuildRoomSeedLotteryData"/>.</summary>
    public int lottery_id_field_fish, lottery_id_mine_tree;

    /// <summary>None for an open end. The last day ends when it begins.</summary>
    public DateTime? time_start, time_end;
    public string name = "";

    /// <summary>Of its part of the farm.</summary>
    public int need_level;

    /// <summary>What that part learns by it.</summary>
    public int exp;
    public string description = "";

    /// <summary>What is said while it grows.</summary>
    public int grow_text_id;

    /// <summary>What it brings, wherever it grows.</summary>
    public int lottery_id => (GuildRoomFarmKind)kind is kTree or kMine ? lottery_id_mine_tree : lottery_id_field_fish;

    /// <summary>Shown for it; for what grows by itself that is what it brings.</summary>
    public string iconPath => (tables.itemData.Find(id)
        ?? tables.itemData.Find(tables.guildRoomSeedLotteryData.FindAll(lottery_id).FirstOrDefault()?.items[0].item ?? 0))?.iconPath ?? "";

    public bool IsOffered(DateTime now) => (day_of_week == -1 || day_of_week == (int)EventDay.Of(now).DayOfWeek) && !(now < time_start) && !(now > time_end);

    /// <summary>How long it grows at most: when a fish bites is a matter of luck.</summary>
    public TimeSpan GetHarvestTime()
    {
        if (kind != (int)kFish)
            return harvest_time;
        tables.guildRoomSeedLotteryData.GetFishTime(lottery_id_field_fish, out _, out var longest);
        return longest;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref kind);
        harvest_time = DataAbstract.ParseTimeSpan(c.Str8(nameof(harvest_time)), TimeSpan.Zero);
        c.I32(ref need_item);
        c.I32(ref cost);
        c.I32(ref day_of_week);
        c.I32(ref lottery_id_field_fish, "GuildRoomItemTable");
        time_start = DataAbstract.ParseDay(c.Str8(nameof(time_start)), DataAbstract.UnlimitStartDate);
        time_end = DataAbstract.ParseDay(c.Str8(nameof(time_end)), DataAbstract.UnlimitEndDate);
        c.Str8(ref name, id, column: 1);
        c.I32(ref need_level);
        c.I32(ref exp);
        c.I32(ref lottery_id_mine_tree, "GuildRoomItemTable");
        c.Str16(ref description, id, column: 2);
        c.I32(ref grow_text_id);
        if (grow_text_id != 0)
            c.Refer(nameof(grow_text_id), "NpcTexts", grow_text_id);
    }
}

using static GuildRoomFarmKind;

/// <summary>Table of everything that can be harvested on a farm: seeds, baits, trees and ore veins.</summary>
public sealed class GuildRoomSeedItemData : DataParseAllDicAbstract<int, GuildRoomSeedItemElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRoomSeedItemTable", bytes, reader => reader.ReadInt(), ReadElement, seed => seed.id);

    public GuildRoomSeedItemElement? Find(int id) => FindInternal(id);

    /// <summary>Returns the IDs of the seeds that can be planted in a kind of plot now.</summary>
    /// <param name="kind">Kind of the plot.</param>
    /// <param name="level">Level of the farm for this kind.</param>
    /// <param name="now">Time of the server.</param>
    public List<int> FindAll(int kind, int level, DateTime now) =>
        [.. FindAllInternal(seed => seed.kind == kind && seed.need_level <= level && seed.IsOffered(now)).Select(seed => seed.id)];

    public int GetTreeSeedID() => FirstOf(kTree);
    public int GetMineSeedID() => FirstOf(kMine);

    /// <summary>
    /// Returns the longest possible time until the harvest through its second parameter; the result is false if there is no such seed.
    /// </summary>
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
    /// <summary>ID of the seed's item. Trees and ore veins need no seed, so their IDs belong to no item.</summary>
    public int id;
    public int kind;
    public TimeSpan harvest_time;
    public int need_item;

    /// <summary>Price in gold for players who plant the seed without owning one.</summary>
    public int cost;

    /// <summary>Day of the week on which the seed is offered, from 0 for Sunday; -1 for every day.</summary>
    public int day_of_week;

    /// <summary>
    /// Possible harvests, as keys of <see cref="GuildRoomSeedLotteryData"/>: the first for field and fish plots, the second for ore veins
    /// and trees.
    /// </summary>
    public int lottery_id_field_fish, lottery_id_mine_tree;

    /// <summary>
    /// Start and end of the period in which the seed is offered; null for no limit. The end is the first moment of the last day.
    /// </summary>
    public DateTime? time_start, time_end;
    public string name = "";

    /// <summary>Lowest level of the farm, for this kind of plot, at which the seed can be planted.</summary>
    public int need_level;

    /// <summary>Experience that the farm gains for this kind of plot when the seed is harvested.</summary>
    public int exp;
    public string description = "";

    /// <summary>ID of the text that is shown while the seed grows.</summary>
    public int grow_text_id;

    /// <summary>Possible harvests for any kind of plot, as a key of <see cref="GuildRoomSeedLotteryData"/>.</summary>
    public int lottery_id => (GuildRoomFarmKind)kind is kTree or kMine ? lottery_id_mine_tree : lottery_id_field_fish;

    /// <summary>Icon of the seed's item. Trees and ore veins have no seed item, so the icon of a harvested item is used.</summary>
    public string iconPath => (tables.itemData.Find(id)
        ?? tables.itemData.Find(tables.guildRoomSeedLotteryData.FindAll(lottery_id).FirstOrDefault()?.items[0].item ?? 0))?.iconPath ?? "";

    public bool IsOffered(DateTime now) => (day_of_week == -1 || day_of_week == (int)EventDay.Of(now).DayOfWeek) && !(now < time_start) && !(now > time_end);

    /// <summary>Longest possible time until the harvest. In fish plots the time is random.</summary>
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

using static GuildRoomFarmKind;

/// <summary>Everything that grows on a farm: seeds, baits, and the wood and stone of trees and veins.</summary>
public sealed class GuildRoomSeedItemData : DataParseAllDicAbstract<int, GuildRoomSeedItemElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRoomSeedItemTable", bytes, reader => reader.ReadInt(), ReadElement, seed => seed.id);

    public GuildRoomSeedItemElement? Find(int id) => FindInternal(id);

    /// <summary>Finds the seeds that can be planted in a kind of plot now.</summary>
    /// <param name="kind">Kind of the plot.</param>
    /// <param name="level">Level of the farm for this kind.</param>
    /// <param name="now">Time of the server.</param>
    public List<int> FindAll(int kind, int level, DateTime now) =>
        [.. FindAllInternal(seed => seed.kind == kind && seed.need_level <= level && seed.IsOffered(now)).Select(seed => seed.id)];

    public int GetTreeSeedID() => FirstOf(kTree);
    public int GetMineSeedID() => FirstOf(kMine);

    /// <summary>Gives the longest possible time until the harvest; returns false if there is no such seed.</summary>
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
    /// <summary>Number of the seed's item. Trees and veins need no seed, so their numbers belong to no item.</summary>
    public int id;
    public int kind;
    public TimeSpan harvest_time;
    public int need_item;

    /// <summary>Price in gold, for planters who have no such seed.</summary>
    public int cost;

    /// <summary>Day of the week on which the seed is offered, from 0 for Sunday; -1 for every day.</summary>
    public int day_of_week;

    /// <summary>
    /// Possible harvests of fields and fishing places, and of veins and trees: keys of <see cref="GuildRoomSeedLotteryData"/>.
    /// </summary>
    public int lottery_id_field_fish, lottery_id_mine_tree;

    /// <summary>Period in which the seed is offered; null for no limit. The end is the first moment of the last day.</summary>
    public DateTime? time_start, time_end;
    public string name = "";

    /// <summary>Level that the farm needs for this kind of plot.</summary>
    public int need_level;

    /// <summary>Experience that the farm gains for this kind of plot.</summary>
    public int exp;
    public string description = "";

    /// <summary>Number of the text that is shown while the seed grows.</summary>
    public int grow_text_id;

    /// <summary>Key of the possible harvests, for any kind of plot.</summary>
    public int lottery_id => (GuildRoomFarmKind)kind is kTree or kMine ? lottery_id_mine_tree : lottery_id_field_fish;

    /// <summary>Icon of the seed's item. Trees and veins have no such item and show their harvest.</summary>
    public string iconPath => (tables.itemData.Find(id)
        ?? tables.itemData.Find(tables.guildRoomSeedLotteryData.FindAll(lottery_id).FirstOrDefault()?.items[0].item ?? 0))?.iconPath ?? "";

    public bool IsOffered(DateTime now) => (day_of_week == -1 || day_of_week == (int)EventDay.Of(now).DayOfWeek) && !(now < time_start) && !(now > time_end);

    /// <summary>Longest possible time until the harvest. For fish the time is random.</summary>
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

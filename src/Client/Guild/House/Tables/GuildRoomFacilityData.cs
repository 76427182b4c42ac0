/// <summary>Table of the land that guilds can rent, such as farms.</summary>
public sealed class GuildRoomFacilityData : DataParseAllDicAbstract<int, GuildRoomFacilityElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildFacility", bytes, reader => reader.ReadInt(), ReadElement, facility => facility.id);

    public GuildRoomFacilityElement? Find(int id) => FindInternal(id);

    /// <summary>Returns the key of <see cref="GuildRoomFacilityLevelUpData"/> for a kind of plot on this land.</summary>
    public int GetSectionID(int id, int farm_kind) => Find(id)?.GetSectionID(farm_kind) ?? 0;
}

public sealed class GuildRoomFacilityElement : TableSetMember, ITableRecord
{
    public enum FacilityType { kGuardianRoom = 1, kFarm }

    public int id;
    public string name = "";
    public FacilityType type;
    public int field_no;

    /// <summary>Key of the land's levels in <see cref="GuildRoomFarmLevelUpData"/>.</summary>
    public int level_up_table;
    public int min_rental_day, max_rental_day;

    /// <summary>Rent per day in guild points.</summary>
    public int cost;

    /// <summary>Keys of <see cref="GuildRoomFacilityLevelUpData"/>, one for each kind of plot.</summary>
    public int farm_table, fish_table, mine_table, tree_table;
    public string description = "";

    /// <summary>Whether the land can always be entered and needs no rent.</summary>
    public bool is_permanent_open => type == FacilityType.kGuardianRoom;

    public int GetSectionID(int farm_kind) => (GuildRoomFarmKind)farm_kind switch
    {
        GuildRoomFarmKind.kField => farm_table,
        GuildRoomFarmKind.kFish => fish_table,
        GuildRoomFarmKind.kTree => tree_table,
        GuildRoomFarmKind.kMine => mine_table,
        _ => 0,
    };

    /// <summary>Returns the number of plots of this kind on the land, given the guild's experience with the land.</summary>
    public int GetSectionCount(int farm_kind, int exp) =>
        GetLevelUpTableInExp(exp).GetSectionCount(farm_kind) + tables.guildRoomFacilityLevelUpData.FindInExp(GetSectionID(farm_kind), exp).section_count;

    public GuildRoomFarmLevelUpElement GetLevelUpTableInExp(int exp) => tables.guildRoomFarmLevelUpData.FindInExp(level_up_table, exp);
    public GuildRoomFarmLevelUpElement? GetLevelUpTableInLevel(int level) => tables.guildRoomFarmLevelUpData.FindInLevel(level_up_table, level);

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.I32(ref type);
        c.I32(ref field_no, "Fields");
        c.I32(ref level_up_table, "GuildRoomFarmLevelUptable");
        c.I32(ref min_rental_day);
        c.I32(ref max_rental_day);
        c.I32(ref cost);
        c.I32(ref farm_table, "GuildRoomFacilityLevelUpTable");
        c.I32(ref fish_table, "GuildRoomFacilityLevelUpTable");
        c.I32(ref mine_table, "GuildRoomFacilityLevelUpTable");
        c.I32(ref tree_table, "GuildRoomFacilityLevelUpTable");
        c.Str16(ref description, id, column: 2);
    }
}

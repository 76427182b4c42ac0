using static GuildSkillElement;

/// <summary>Data of a guild. All values are empty if there is no guild.</summary>
public struct GuildInfo
{
    public bool enable;
    public int guild_no;
    public string? name;
    public int lv, exp;
    public int leader_no;
    public string? message;
    public int garage_lv, extend_member_lv, ability_power_lv, ability_guard_lv;
    public int ability_dex_lv, ability_int_lv, ability_men_lv, ability_mhp_lv, ability_msp_lv;
    public int ability_facility_lv, ability_gardian_lv;
    public long deliveryPoint;
    public long guild_inspection;
    public long create_date;

    /// <summary>Folder of the guild's emblem on the picture server.</summary>
    public string? cdn_dir;

    /// <summary>Whether other guilds may ask this guild for a merger.</summary>
    public bool merge_request_enable;

    /// <summary>Returns the level of a learned guild skill; null for skills that are not part of these data.</summary>
    public readonly int? LevelOf(SkillKind kind) => kind switch
    {
        SkillKind.GARAGE => garage_lv,
        SkillKind.CAPACITY_EXPANSION => extend_member_lv,
        SkillKind.GUILD_POWER => ability_power_lv,
        SkillKind.GUILD_GUARD => ability_guard_lv,
        SkillKind.DEX_UP => ability_dex_lv,
        SkillKind.INT_UP => ability_int_lv,
        SkillKind.MEN_UP => ability_men_lv,
        SkillKind.MHP_UP => ability_mhp_lv,
        SkillKind.MSP_UP => ability_msp_lv,
        SkillKind.FACILITY => ability_facility_lv,
        SkillKind.GUARDIAN => ability_gardian_lv,
        _ => null,
    };
}

/// <summary>Requests the data of a guild; ID 0 is the player's own guild.</summary>
public sealed class GuildInfoGetRequest(int guild_no, bool include_member, bool request_login, bool request_ability) : RequestPacket
{
    public int guild_no = guild_no;
    public bool include_member = include_member;
    public bool request_login = request_login;
    public bool request_ability = request_ability;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.Bool(ref include_member);
        c.Bool(ref request_login);
        c.Bool(ref request_ability);
    }
}

public sealed class GuildInfoGetRespons : ResponsePacket
{
    public GuildInfo info;
    public GuildMemberInfo[]? member_infoS = [];

    public GuildMemberInfo guild_master_info => Array.Find(member_infoS!, member => member.charactor_no == info.leader_no);

    /// <summary>
    /// Whether this response can belong to a request with or without members. Every guild has members, so a response without any belongs to
    /// a request that did not ask for them.
    /// </summary>
    public bool MayAnswer(bool include_member) => !include_member || member_infoS is { Length: > 0 } || !info.enable;

    public override void Body(Codec c)
    {
        c.Bool(ref info.enable);
        c.I32(ref info.guild_no);
        c.Str8(ref info.name);
        c.I16(ref info.lv);
        c.I32(ref info.exp);
        c.I32(ref info.leader_no);
        c.Str16(ref info.message);
        c.List8(ref member_infoS, Member);
        Logins(c, member_infoS);
        var hasAbilities = Abilities(c);
        c.Each(member_infoS, (c, ref member) => c.U8(ref member.sub_leader_flg));
        if (hasAbilities)
        {
            c.U8(ref info.ability_facility_lv);
            c.U8(ref info.ability_gardian_lv);
        }
        c.Each(member_infoS, (c, ref member) => c.UnixSeconds(ref member.login_date));
        c.Skip(4 * member_infoS.Length);
        c.I64(ref info.deliveryPoint);
        c.Each(member_infoS, (c, ref member) => c.I64(ref member.total_payment));
        c.I64(ref info.guild_inspection);
        c.I64(ref info.create_date);
        c.Each(member_infoS, (c, ref member) => c.U8(ref member.autohunt_flag));
        c.Str16(ref info.cdn_dir);
        c.Bool(ref info.merge_request_enable);
        c.Each(member_infoS, (c, ref member) => c.UnixSeconds(ref member.join_date));
        if (c.More())
            c.Each(member_infoS, (c, ref member) => c.I32(ref member.job_no));
    }

    static void Member(Codec c, ref GuildMemberInfo member)
    {
        c.I32(ref member.charactor_no);
        c.Str8(ref member.name);
        c.I16(ref member.lv);
        c.U8(ref member.job_no);
        c.I16(ref member.job_lv);
        c.Bool(ref member.permission_scout);
        c.U8(ref member.permission_garage);
    }

    static void Logins(Codec c, GuildMemberInfo[] members)
    {
        var hasLogins = true;
        c.Bool(ref hasLogins);
        if (hasLogins)
            c.Each(members, (c, ref member) =>
            {
                c.Bool(ref member.login_active);
                c.U8(ref member.login_channel);
            });
    }

    bool Abilities(Codec c)
    {
        var hasAbilities = true;
        c.Bool(ref hasAbilities);
        if (!hasAbilities)
            return false;
        c.U8(ref info.garage_lv);
        c.U8(ref info.extend_member_lv);
        c.U8(ref info.ability_power_lv);
        c.U8(ref info.ability_guard_lv);
        c.U8(ref info.ability_dex_lv);
        c.U8(ref info.ability_int_lv);
        c.U8(ref info.ability_men_lv);
        c.U8(ref info.ability_mhp_lv);
        c.U8(ref info.ability_msp_lv);
        return true;
    }
}

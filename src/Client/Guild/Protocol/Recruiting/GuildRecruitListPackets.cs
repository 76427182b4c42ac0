/// <summary>
/// Requests guilds that recruit members, starting at this guild ID. The response has the same form as for <see
/// cref="GuildRecruitListRequestOrder"/>.
/// </summary>
public sealed class GuildRecruitListRequest(int start_guild_no) : RequestPacket
{
    public int start_guild_no = start_guild_no;

    public override void Body(Codec c) => c.I32(ref start_guild_no);
}

/// <summary>Requests a page of the guilds that recruit members.</summary>
/// <param name="start_index">Number of guilds on earlier pages.</param>
/// <param name="need_level_check">Whether to leave out guilds that do not accept the player's level.</param>
/// <param name="need_fight_power_check">Whether to leave out guilds that do not accept the player's combat power.</param>
public sealed class GuildRecruitListRequestOrder(int start_index, bool need_level_check, bool need_fight_power_check) : RequestPacket
{
    public int start_index = start_index;
    public bool need_level_check = need_level_check;
    public bool need_fight_power_check = need_fight_power_check;

    public override void Body(Codec c)
    {
        c.I32(ref start_index);
        c.Bool(ref need_level_check);
        c.Bool(ref need_fight_power_check);
    }
}

public sealed class GuildRecruitListRespons : ResponsePacket
{
    /// <summary>A guild that recruits members, with its conditions for applicants.</summary>
    public struct GuildRecruitInfo
    {
        public int guild_no;
        public string? name;
        public int lv;
        public string? message;
        public int amount, min_lv, max_lv;
        public int guild_master_no;
        public int policy, min_fight_power, max_fight_power;

        internal static void Body(Codec c, ref GuildRecruitInfo guild)
        {
            c.I32(ref guild.guild_no);
            c.Str8(ref guild.name);
            c.I16(ref guild.lv);
            c.U8(ref guild.amount);
            c.I16(ref guild.min_lv);
            c.I16(ref guild.max_lv);
            c.Str16(ref guild.message);
        }

        internal static void Master(Codec c, ref GuildRecruitInfo guild)
        {
            c.I32(ref guild.guild_master_no);
            c.I32(ref guild.policy);
        }

        internal static void Power(Codec c, ref GuildRecruitInfo guild)
        {
            c.I32(ref guild.min_fight_power);
            c.I32(ref guild.max_fight_power);
        }
    }

    public GuildRecruitInfo[]? infoS = [];

    /// <summary>Whether there is another page of guilds.</summary>
    public bool exist_next;

    public override void Body(Codec c)
    {
        c.List8(ref infoS, GuildRecruitInfo.Body);
        c.Bool(ref exist_next);
        c.Each(infoS, GuildRecruitInfo.Master);
        c.Each(infoS, GuildRecruitInfo.Power);
    }
}

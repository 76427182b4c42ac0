using static GuildApplicationListRespons;
using static GuildRecruitListRespons;

// Requests for guilds that recruit members, and for players who look for a guild.
public partial class CommonApi
{
    /// <summary>Starts recruiting this number of members for the guild; 0 stops recruiting.</summary>
    public static TaskHandle SetGuildRecruitStart(Action<ServerApiResult> dst, int amount, int lv_min, int lv_max, string message, int? policy,
        int min_fight_power, int max_fight_power) =>
        SetGuildRecruitDebugStart(dst, 0, amount, lv_min, lv_max, message, policy, min_fight_power, max_fight_power);

    public static TaskHandle GetGuildRecruitStart(Action<GuildRecruitGetRespons> dst, int guild_no = 0) =>
        NetManager.inst.ExchangePacket(dst, new GuildRecruitGetRequest(guild_no));

    public static TaskHandle ListGuildRecruitStart(Action<GuildRecruitInfo[], bool> dst, int start_guild_no) =>
        NetManager.inst.ExchangePacket<GuildRecruitListRespons>(reply => dst(reply.infoS!, reply.exist_next), new GuildRecruitListRequest(start_guild_no));

    public static TaskHandle ListGuildOrderRecruittStart(Action<GuildRecruitInfo[], bool> dst, int start_index, bool need_level_check, bool need_fight_power_check) =>
        ListGuildOrderRecruittStart(reply => dst(reply.infoS!, reply.exist_next), start_index, need_level_check, need_fight_power_check);

    public static TaskHandle ListGuildOrderRecruittStart(Action<GuildRecruitListRespons> dst, int start_index, bool need_level_check, bool need_fight_power_check) =>
        NetManager.inst.ExchangePacket(dst, new GuildRecruitListRequestOrder(start_index, need_level_check, need_fight_power_check));

    public static TaskHandle GuildListRecruitRecommended(Action<GuildRecruitInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRecruitListRecommendedRespons>(reply => dst(reply.infoS!), new GuildRecruitListRecommended());

    public static TaskHandle GetGuildApplicationStart(Action<GuildApplicationGetRespons> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildApplicationGetRequest(0));

    /// <summary>
    /// Calls back with whether the player's application is still open, the ID of the guild, and the result of the last application.
    /// </summary>
    public static TaskHandle GetGuildApplicationStart(Action<bool, int, bool?> dst) =>
        GetGuildApplicationStart(reply => dst(reply.enable, reply.guild_no, reply.last_result));

    /// <summary>Applies to a guild; guild ID 0 withdraws the application.</summary>
    public static TaskHandle SetGuildApplicationStart(Action<ServerApiResult> dst, int guild_no) =>
        SetGuildApplicationDebugStart(dst, 0, guild_no != 0, guild_no, null);

    public static TaskHandle CancelGuildApplicationStart(Action<ServerApiResult> dst) => SetGuildApplicationStart(dst, 0);

    public static TaskHandle ListGuildApplicationStart(Action<GuildApplicationInfo[]> dst) => ListGuildApplicationDebugStart(dst, 0);

    public static TaskHandle RefuseGuildApplicationStart(Action<ServerApiResult> dst, int charactor_no) => RefuseGuildApplicationDebugStart(dst, 0, charactor_no);
}

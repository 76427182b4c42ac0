/*
 * Sends requests that name the guild or character explicitly and passes the answer to a callback.
 * Several requests for ordinary players are thin wrappers that call these methods with ID 0, so a
 * change here affects them too. Methods that only report success go through Ask, while those that
 * return data unpack the response themselves.
 */
using static GuildApplicationListRespons;

// Requests for developers, which work for any guild or character.
public partial class CommonApi
{
    public static TaskHandle AddGuildMemberDebugStart(Action<ServerApiResult> dst, int guild_no, int charactor_no) =>
        Ask<GuildMemberAddRespons>(dst, new GuildMemberAddRequest(guild_no, charactor_no));

    /// <summary>
    /// Sends an empty comment; RemoveGuildMemberStart builds its own request, because it passes on
    /// a comment.
    /// </summary>
    public static TaskHandle RemoveGuildMemberDebugStart(Action<ServerApiResult> dst, int guild_no, int charactor_no) =>
        Ask<GuildMemberRemoveRespons>(dst, new GuildMemberRemoveRequest(guild_no, charactor_no, ""));

    /// <summary>
    /// Serves for applying and withdrawing alike. SetGuildApplicationStart with guild 5 arrives
    /// here as character 0, enable true, guild 5; with guild 0 it arrives as enable false, guild 0.
    /// Both leave last_result null.
    /// </summary>
    public static TaskHandle SetGuildApplicationDebugStart(Action<ServerApiResult> dst, int charactor_no, bool enable, int guild_no, bool? last_result) =>
        Ask<GuildApplicationSetRespons>(dst, new GuildApplicationSetRequest(charactor_no, enable, guild_no, last_result));

    public static TaskHandle ListGuildApplicationDebugStart(Action<GuildApplicationInfo[]> dst, int guild_no) =>
        NetManager.inst.ExchangePacket<GuildApplicationListRespons>(reply => dst(reply.infoS!), new GuildApplicationListRequest(guild_no));

    public static TaskHandle RefuseGuildApplicationDebugStart(Action<ServerApiResult> dst, int guild_no, int charactor_no) =>
        Ask<GuildApplicationRefuseRespons>(dst, new GuildApplicationRefuseRequest(guild_no, charactor_no));

    /// <summary>
    /// Calls back with the conditions under which a guild recruits: number of members wanted, lowest and highest level, and the message.
    /// </summary>
    public static TaskHandle GetGuildRecruitDebugStart(Action<int, int, int, string> dst, int guild_no) =>
        GetGuildRecruitStart(reply => dst(reply.amount, reply.lv_min, reply.lv_max, reply.message!), guild_no);

    /// <summary>
    /// A policy of null is sent as 0, so the server can't tell the two apart. The limits are sent
    /// as given, without checking that a minimum is below its maximum.
    /// </summary>
    public static TaskHandle SetGuildRecruitDebugStart(Action<ServerApiResult> dst, int guild_no, int amount, int lv_min, int lv_max, string message, int? policy,
        int min_fight_power, int max_fight_power) => Ask<GuildRecruitSetRespons>(dst, new GuildRecruitSetRequest
        {
            guild_no = guild_no, amount = amount, lv_min = lv_min, lv_max = lv_max, message = message, policy = policy ?? 0,
            min_fight_power = min_fight_power, max_fight_power = max_fight_power,
        });
}

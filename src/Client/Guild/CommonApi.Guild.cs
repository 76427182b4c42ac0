// Requests about guilds. Guild ID 0 is the player's own guild, and character ID 0 the player's own character.
public partial class CommonApi
{
    public static TaskHandle MakeGuildStart(Action<ServerApiResult> dst, string name, int cost_money) =>
        Ask<GuildCreateRespons>(dst, new GuildCreateRequest(name, cost_money));

    // Players in the guild's hall are sent out when the guild is disbanded. So the response is handled at once, before they change maps.
    public static TaskHandle DeleteGuildStart(Action<ServerApiResult> dst) =>
        NetManager.inst.ExchangePacketWithTrap<GuildDeleteRespons>(reply => dst(reply.result), new GuildDeleteRequest(0));

    public static TaskHandle SetGuildMessageStart(Action<ServerApiResult> dst, string message) =>
        Ask<GuildInfoSetRespons>(dst, new GuildInfoSetRequest(0, 0, "", message));

    public static TaskHandle SetGuildLeaderStart(Action<ServerApiResult> dst, int leader_no) =>
        Ask<GuildInfoSetRespons>(dst, new GuildInfoSetRequest(0, leader_no, "", ""));

    public static TaskHandle GetGuildInfoStart(Action<GuildInfo, GuildMemberInfo[]> dst, int guild_no, bool include_member,
        bool request_login = false, bool request_ability = false) =>
        GetGuildInfoStartWithTrap(dst, guild_no, include_member, request_login, request_ability);

    /// <summary>Requests a guild's data. The guild's ID tells apart the answers to simultaneous requests.</summary>
    public static TaskHandle GetGuildInfoStartWithTrap(
        Action<GuildInfo, GuildMemberInfo[]> dst, int guild_no, bool include_member,
        bool request_login, bool request_ability) =>
        GetGuildInfoStart(reply => dst(reply.info, reply.member_infoS!), guild_no, include_member, request_login, request_ability);

    /// <summary>
    /// Requests a guild's data and calls back with the whole response. Ignores responses about other guilds, unless the ID of the player's
    /// own guild is still unknown.
    /// </summary>
    public static TaskHandle GetGuildInfoStart(Action<GuildInfoGetRespons> dst, int guild_no, bool include_member, bool request_login, bool request_ability)
    {
        var asked = guild_no > 0 ? guild_no : PlayerController.inst.guildNo;
        return NetManager.inst.ExchangePacketWithTrap(dst, new GuildInfoGetRequest(asked, include_member, request_login, request_ability),
            reply => (asked < 1 || reply.info.guild_no == asked) && reply.MayAnswer(include_member));
    }

    /// <summary>Requests the folder from which a guild's emblem can be downloaded.</summary>
    public static TaskHandle GetGuildCdnPathStartWithTrap(Action<GuildCdnPathRespons> dst, int guild_no) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new GuildCdnPathRequest(guild_no), reply => reply.guild_no == guild_no);

    public static TaskHandle GuildIconImageUploaded(Action<ServerApiResult> dst) => Ask<GuildImageUploadedRespons>(dst, new GuildImageUploadedRequest());

    public static TaskHandle GuildIconImageCancelUploaded(Action<ServerApiResult> dst) =>
        Ask<GuildImageCancelUploadedRespons>(dst, new GuildImageCancelUploadedRequest());

    public static TaskHandle AskGuildMergeStart(Action<GuildMergeAskResponsePacket> dst, int guildNo) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeAskRequestPacket(guildNo));

    public static TaskHandle AnswerGuildMergeStart(Action<GuildMergeAnswerResponsePacket> dst, int askCharaNo, int askGuildNo, bool yes) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeAnswerRequestPacket(askCharaNo, askGuildNo, yes));

    /// <summary>Sets whether other guilds may ask the player's guild for a merger.</summary>
    public static TaskHandle ChangeGuildMergeAllowStart(Action<GuildMergeChengeRequestFlgResponsePacket> dst, bool allow) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeChengeRequestFlgRequestPacket(allow));
}

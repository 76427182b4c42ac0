// The server takes guild or character 0 for the own one.
public partial class CommonApi
{
    public static TaskHandle MakeGuildStart(Action<ServerApiResult> dst, string name, int cost_money) =>
        Ask<GuildCreateRespons>(dst, new GuildCreateRequest(name, cost_money));

    // A player in the guild's hall is sent out of it with the answer.
    public static TaskHandle DeleteGuildStart(Action<ServerApiResult> dst) =>
        NetManager.inst.ExchangePacketWithTrap<GuildDeleteRespons>(reply => dst(reply.result), new GuildDeleteRequest(0));

    public static TaskHandle SetGuildMessageStart(Action<ServerApiResult> dst, string message) =>
        Ask<GuildInfoSetRespons>(dst, new GuildInfoSetRequest(0, 0, "", message));

    public static TaskHandle SetGuildLeaderStart(Action<ServerApiResult> dst, int leader_no) =>
        Ask<GuildInfoSetRespons>(dst, new GuildInfoSetRequest(0, leader_no, "", ""));

    public static TaskHandle GetGuildInfoStart(Action<GuildInfo, GuildMemberInfo[]> dst, int guild_no, bool include_member,
        bool request_login = false, bool request_ability = false) =>
        GetGuildInfoStartWithTrap(dst, guild_no, include_member, request_login, request_ability);

    /// <summary>Waits for that guild, whichever others are asked about at the same time.</summary>
    public static TaskHandle GetGuildInfoStartWithTrap(
        Action<GuildInfo, GuildMemberInfo[]> dst, int guild_no, bool include_member,
        bool request_login, bool request_ability) =>
        GetGuildInfoStart(reply => dst(reply.info, reply.member_infoS!), guild_no, include_member, request_login, request_ability);

    /// <summary>The same with the whole reply. Without the number of the own guild, use the first one.</summary>
    public static TaskHandle GetGuildInfoStart(Action<GuildInfoGetRespons> dst, int guild_no, bool include_member, bool request_login, bool request_ability)
    {
        var asked = guild_no > 0 ? guild_no : PlayerController.inst.guildNo;
        return NetManager.inst.ExchangePacketWithTrap(dst, new GuildInfoGetRequest(asked, include_member, request_login, request_ability),
            reply => (asked < 1 || reply.info.guild_no == asked) && reply.MayAnswer(include_member));
    }

    /// <summary>Where the pictures of a guild lie.</summary>
    public static TaskHandle GetGuildCdnPathStartWithTrap(Action<GuildCdnPathRespons> dst, int guild_no) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new GuildCdnPathRequest(guild_no), reply => reply.guild_no == guild_no);

    public static TaskHandle GuildIconImageUploaded(Action<ServerApiResult> dst) => Ask<GuildImageUploadedRespons>(dst, new GuildImageUploadedRequest());

    public static TaskHandle GuildIconImageCancelUploaded(Action<ServerApiResult> dst) =>
        Ask<GuildImageCancelUploadedRespons>(dst, new GuildImageCancelUploadedRequest());

    public static TaskHandle AskGuildMergeStart(Action<GuildMergeAskResponsePacket> dst, int guildNo) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeAskRequestPacket(guildNo));

    public static TaskHandle AnswerGuildMergeStart(Action<GuildMergeAnswerResponsePacket> dst, int askCharaNo, int askGuildNo, bool yes) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeAnswerRequestPacket(askCharaNo, askGuildNo, yes));

    /// <summary>Says whether other guilds may ask to merge.</summary>
    public static TaskHandle ChangeGuildMergeAllowStart(Action<GuildMergeChengeRequestFlgResponsePacket> dst, bool allow) =>
        NetManager.inst.ExchangePacket(dst, new GuildMergeChengeRequestFlgRequestPacket(allow));
}

namespace Morvik;

// Requests about guilds, and about the alliances that guilds form for sieges.
public static partial class ServerAPI
{
    public static TaskHandle RejectGuildApplication(Action<GuildApplicationRefuseRespons> dest, int playerNo, int guildNo) =>
        netManager.ExchangePacket(dest, new GuildApplicationRefuseRequest(guildNo, playerNo));

    public static TaskHandle AnswerGuildInvite(Action<GuildInviteAnswerResponsePacket> dest, int playerNo, int guildNo, bool isAnswer) =>
        netManager.ExchangePacket(dest, new GuildInviteAnswerRequest(playerNo, guildNo, isAnswer));

    /// <summary>Requests the data of a guild; ID 0 is the player's own guild.</summary>
    public static TaskHandle GuildInfo(Action<GuildInfoGetRespons> dest, int guildNo, bool withMember, bool withLogin, bool withAbility) =>
        netManager.ExchangePacketWithTrap(dest, new GuildInfoGetRequest(guildNo, withMember, withLogin, withAbility),
            reply => (guildNo == 0 || reply.info.guild_no == guildNo) && reply.MayAnswer(withMember));

    public static TaskHandle GuildInspectionRankingListStart(Action<GuildInspectionRankingListResponsePacket>? dest) =>
        netManager.ExchangePacket(dest, new GuildInspectionRankingListRequestPacket());

    public static TaskHandle MyGuildInspectionRanking(Action<GuildInspectionRankingMyRankResponsePacket>? dest) =>
        netManager.ExchangePacket(dest, new GuildInspectionRankingMyRankRequestPacket());

    public static TaskHandle GuildMessageDelete(Action<GuildMessageDeleteResponse>? dest, short messageNo) =>
        netManager.ExchangePacket(dest, new GuildMessageDeleteRequest(messageNo));

    public static TaskHandle MakeAlliance(Action<SiegeMakeAllianceResponse> dest) => netManager.ExchangePacket(dest, new SiegeMakeAllianceRequest());

    /// <summary>Requests the data of an alliance; ID 0 is the alliance of the player's guild.</summary>
    public static TaskHandle AllianceInfo(Action<SiegeGetAllianceInfoResponse> dest, int allianceNo) =>
        netManager.ExchangePacketWithTrap(dest, new SiegeGetAllianceInfoRequest(allianceNo), reply => allianceNo == 0 || reply.info.alli_no == allianceNo);

    public static TaskHandle AllianceMemberInfo(Action<SiegeGetAllianceGuildResponse> dest, int allianceNo) =>
        netManager.ExchangePacket(dest, new SiegeGetAllianceGuildRequest(allianceNo));

    public static TaskHandle RecruitAllianceList(Action<SiegeGetCallForJobListResponse> dest) =>
        netManager.ExchangePacket(dest, new SiegeGetCallForJobListRequest());

    public static TaskHandle RecruitAllianceList(Action<SiegeGetCallForJobListFromNameResponse> dest, string guildName) =>
        netManager.ExchangePacket(dest, new SiegeGetCallForJobListFromNameRequest(guildName));

    public static TaskHandle AllianceMemberExpuls(Action<SiegeAllianceForceReleaseResponse> dest, int alliNo, int guildNo) =>
        netManager.ExchangePacket(dest, new SiegeAllianceForceReleaseRequest(guildNo, alliNo));
}

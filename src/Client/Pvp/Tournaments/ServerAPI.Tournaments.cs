/*
 * Sends tournament requests and hands the responses to callbacks. Each method packs its arguments
 * into a request object, passes it to netManager together with dest, and returns the TaskHandle of
 * that exchange. Most callbacks get the response as it came, but the two guild queries wrap dest
 * in a lambda that builds a team response first. The team query also passes a condition on the
 * reply: with teamNo 5 it holds for team_no 5 or 0, and with teamNo 0 for any reply.
 */
namespace Morvik;

// Requests for team and guild tournaments. Responses about guilds are converted to those about teams, because both use the same windows.
public static partial class ServerAPI
{
    public static TaskHandle OfficialTournamentTeamEntry(Action<OffisialPvPMakeTeamResponse> dest, string teamName, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OfficialPvPTeamEntryRequestPacket(teamName, tournamentNo));

    /// <summary>
    /// Needs no team name, unlike the entry of a team, but yields the same response type, so a
    /// caller can handle both results with one callback.
    /// </summary>
    public static TaskHandle OfficialTournamentGuildEntry(Action<OffisialPvPMakeTeamResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OGvGMakeRequest(tournamentNo));

    /// <summary>Requests the data of a team; 0 stands for the player's own team.</summary>
    public static TaskHandle OfficialTournamentTeamInfo(Action<OffisialPvPGetTeaminfoResponse> dest, int tournamentNo, int teamNo) =>
        netManager.ExchangePacketWithTrap(dest, new OPvPGetTeamInfoRequest(tournamentNo, teamNo), reply => teamNo < 1 || reply.infoS.team_no == teamNo || reply.infoS.team_no == 0);

    public static TaskHandle OfficialTournamentTeamTableInfo(Action<OPvPGetAffTableResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPGetAffTableRequest(tournamentNo));

    /// <summary>
    /// Only infoS is filled in the new response. Its other fields, if a caller reads them, hold
    /// their defaults and not data from the server.
    /// </summary>
    public static TaskHandle OfficialTournamentGuildInfo(Action<OffisialPvPGetTeaminfoResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket<OGvGGetGuildResponse>(reply => dest(new() { infoS = reply.info }), new OGvGGetGuildRequest(tournamentNo));

    /// <summary>
    /// The guild's number takes the place of the team's: guild_no 7 reaches dest as team_no 7. Just
    /// these three values are carried over, so a further value that a window needs must be copied
    /// here too.
    /// </summary>
    public static TaskHandle OfficialTournamentGuildTableInfo(Action<OPvPGetAffTableResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket<OGvGGetAffTableResponse>(
            reply => dest(new() { team_no = reply.info.guild_no, possTimes = reply.info.possTimes, final_flg = reply.info.final_flg }),
            new OGvGGetAffTableRequest(tournamentNo));

    public static TaskHandle OfficialTournamentMemberInfo(Action<OPvPTeamMemberInfoResponse> dest, int tournamentNo, int teamNo) =>
        netManager.ExchangePacket(dest, new OPvPTeamMemberRequest(tournamentNo, teamNo));

    public static TaskHandle OfficialTournamentFriendTeaminfo(Action<OPvPFriendTeamInfoResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPFriendTeamInfoRequest(tournamentNo));

    public static TaskHandle OfficialTournamentRecruitMember(Action<OPvPGetCallForJobListResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPGetCallForJobRequest(tournamentNo));

    /// <summary>
    /// The team comes before the tournament here, the reverse of OfficialTournamentMemberInfo. Both
    /// are int, so the compiler does not notice swapped arguments.
    /// </summary>
    public static TaskHandle OfficialTournamentTeamApplication(Action<OPvPAppResponse> dest, int teamNo, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPAppRequest(teamNo, tournamentNo));

    public static TaskHandle OfficialTournamentJoinRequestList(Action<OPvPappListResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPGetAppListRequest(tournamentNo));

    /// <summary>
    /// Answers one player's request to join, so it takes that player's number; all three numbers
    /// are int and must keep this order. OfficialTournamentJoinRequestReply sends the tournament
    /// number alone.
    /// </summary>
    public static TaskHandle OfficialTournamentJoinRequestAnswer(Action<OPvPAppResSendResponse> dest, int playerNo, int answer, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPAnsAppResultSendRequest(playerNo, answer, tournamentNo));

    public static TaskHandle OfficialTournamentJoinRequestReply(Action<OPvPRecAppResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OfficialPvPRecAppAnsRequest(tournamentNo));

    public static TaskHandle OfficialTournamentForcedSecession(
        Action<OPvPForcedSecessionResponse> dest, string teamName,
        int playerNo, string playerName, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OPvPForcedSecessionRequest(teamName, playerNo, playerName, tournamentNo));

    /// <summary>
    /// Uses the general PvP ranking request, narrowed by the tournament number. The feature number
    /// is fixed at 0 and last week's ranking is never asked for.
    /// </summary>
    public static TaskHandle OfficialTournamentRanking(Action<PvpTotalRankingResponsePacket> dest, PvpTotalRankingCorse corse, int tournamentNo) =>
        netManager.ExchangePacket(dest, new PvpTotalRankingRequest(corse, tournamentNo, featureNo: 0, is_last_week: false));

    public static TaskHandle OfficialTournamentList(Action<TournamentFullListResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new TournamentFullListRequest(tournamentNo));

    /// <summary>
    /// Takes no team number and yields a list, whereas OfficialTournamentNextBattle asks about one
    /// given team.
    /// </summary>
    public static TaskHandle OfficialTournamentNextBattleList(Action<OTPvPGetBattleInfoListResponse> dest, int tournamentNo) =>
        netManager.ExchangePacket(dest, new OTPvPGetNextBattleInfoRequestTeamOutside(tournamentNo));

    public static TaskHandle OfficialTournamentNextBattle(Action<OTPvPGetNextBattleInfoResponse> dest, int tournamentNo, int teamNo) =>
        netManager.ExchangePacket(dest, new OTPvPGetNextBattleInfoRequest(tournamentNo, teamNo));

    /// <summary>Tells the server that the player has seen the start of the final rounds.</summary>
    public static TaskHandle OfficialTournamentSetFinaFlag(Action<OPvPFinalFirstResponse> dst, int tournamentNo) =>
        netManager.ExchangePacket(dst, new OPvPFinalFirstRequest(tournamentNo));
}

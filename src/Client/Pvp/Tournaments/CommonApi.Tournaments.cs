public partial class CommonApi
{
    /// <summary>
    /// Registers a new team under the given name. The response type adds no fields to the result,
    /// so get the new team's number with OPvPGetAffTable.
    /// </summary>
    public static TaskHandle MakeOfficialPvPTeam(Action<ServerApiResult> dst, string name, int tounNo) =>
        Ask<OffisialPvPMakeTeamResponse>(dst, new OfficialPvPTeamEntryRequestPacket(name, tounNo));

    /// <summary>Registers the player's guild for a tournament.</summary>
    public static TaskHandle OGvGMake(Action<ServerApiResult> dst, int tounNo) => Ask<OffisialPvPMakeTeamResponse>(dst, new OGvGMakeRequest(tounNo));

    /// <summary>Turns on or off whether the player's team is recruiting members.</summary>
    public static TaskHandle OPvPRecruitFlgOnOff(Action<ServerApiResult> dst, int tounNo) =>
        Ask<OffisialPvPRecuitFlgOnOffResponse>(dst, new OfficialPvPRecruitOnOffRequestPacket(tounNo));

    /// <summary>
    /// Requests one team. Despite its plural name, infoS is a single team; the message holds it
    /// twice, and the second reading overwrites the first.
    /// </summary>
    public static TaskHandle OPvPGetTeamInfo(Action<OfficialPvpTeamdata> dst, int tounNo, int teamNo) =>
        NetManager.inst.ExchangePacket<OffisialPvPGetTeaminfoResponse>(reply => dst(reply.infoS), new OPvPGetTeamInfoRequest(tounNo, teamNo));

    /// <summary>Requests the teams that are recruiting members.</summary>
    public static TaskHandle OPvPGetCallForJob(Action<OfficialPvpTeamdata[]> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OPvPGetCallForJobListResponse>(reply => dst(reply.infoS!), new OPvPGetCallForJobRequest(tounNo));

    /// <summary>
    /// Applies to join a team. The team number comes before the tournament number here, unlike in
    /// OPvPGetTeamInfo; both are int, so the compiler does not notice a swap. The team's answer is
    /// requested later with OPvPRecAppAns.
    /// </summary>
    public static TaskHandle OPvPApplication(Action<ServerApiResult> dst, int teamNo, int tounNo) =>
        Ask<OPvPAppResponse>(dst, new OPvPAppRequest(teamNo, tounNo));

    /// <summary>Requests the players who have applied to join the player's team.</summary>
    public static TaskHandle OPvPRecApplist(Action<OfficialPvpAppData[]> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OPvPappListResponse>(reply => dst(reply.infoS!), new OPvPGetAppListRequest(tounNo));

    /// <summary>
    /// Answers an application: res is 1 to accept or -1 to reject, and charNo is the char_no of an
    /// entry from OPvPRecApplist.
    /// </summary>
    public static TaskHandle OPvPAppResSend(Action<ServerApiResult> dst, int charNo, int res, int tounNo) =>
        Ask<OPvPAppResSendResponse>(dst, new OPvPAnsAppResultSendRequest(charNo, res, tounNo));

    /// <summary>Requests the answer to the player's application to join a team.</summary>
    public static TaskHandle OPvPRecAppAns(Action<OfficialPvPAppRecData> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OPvPRecAppResponse>(reply => dst(reply.info), new OfficialPvPRecAppAnsRequest(tounNo));

    /// <summary>Requests the members of a team; -1 stands for the player's own team.</summary>
    public static TaskHandle OPvPGetMemberinfo(Action<OfficialPvPteamMemberData[]> dst, int tounNo, int teamNo = -1) =>
        NetManager.inst.ExchangePacket<OPvPTeamMemberInfoResponse>(reply => dst(reply.infoS!), new OPvPTeamMemberRequest(tounNo, teamNo));

    /// <summary>
    /// Takes the player out of their team, which the request identifies by name and not by number.
    /// </summary>
    public static TaskHandle OPvPSecession(Action<ServerApiResult> dst, string teamName, int tounNo) =>
        Ask<OPvPSecessionResponse>(dst, new OPvPSecessionRequest(teamName, tounNo));

    /// <summary>
    /// Expels a member, who is sent both by number and by name, so the two must belong to the same
    /// player.
    /// </summary>
    public static TaskHandle OPvPForcedSecession(Action<ServerApiResult> dst, string teamName, int char_no, string charName, int tounNo) =>
        Ask<OPvPForcedSecessionResponse>(dst, new OPvPForcedSecessionRequest(teamName, char_no, charName, tounNo));

    /// <summary>
    /// Hands dst the whole response, because its three numbers lie directly in the packet and not
    /// in a struct as in OGvGGetAffTable.
    /// </summary>
    public static TaskHandle OPvPGetAffTable(Action<OPvPGetAffTableResponse> dst, int tounNo) =>
        NetManager.inst.ExchangePacket(dst, new OPvPGetAffTableRequest(tounNo));

    /// <summary>
    /// Reports that the player has seen the start of the final rounds.
    /// </summary>
    public static TaskHandle OPvPFinalFirst(Action<ServerApiResult> dst, int tounNo) => Ask<OPvPFinalFirstResponse>(dst, new OPvPFinalFirstRequest(tounNo));

    /// <summary>
    /// Requests the teams of the player's friends, with all fields of OfficialPvpTeamdata filled
    /// from the message.
    /// </summary>
    public static TaskHandle OPvPFriendTeaminfo(Action<OfficialPvpTeamdata[]> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OPvPFriendTeamInfoResponse>(reply => dst(reply.infoS!), new OPvPFriendTeamInfoRequest(tounNo));

    /// <summary>
    /// Counterpart of OPvPGetAffTable for guild tournaments; the struct also holds the player's and
    /// the guild's number.
    /// </summary>
    public static TaskHandle OGvGGetAffTable(Action<OGvGGetAffTableData> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OGvGGetAffTableResponse>(reply => dst(reply.info), new OGvGGetAffTableRequest(tounNo));

    /// <summary>
    /// Requests the guild's entry in the tournament. Just team_no, score and final_score are read,
    /// so do not expect names or a member count in dst.
    /// </summary>
    public static TaskHandle OGvGGetGuild(Action<OfficialPvpTeamdata> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OGvGGetGuildResponse>(reply => dst(reply.info), new OGvGGetGuildRequest(tounNo));

    /// <summary>
    /// Requests the next battle of the given team. dst gets the battle data alone, without the
    /// teamNos helper of the response.
    /// </summary>
    public static TaskHandle OTPvPGetNextBattleInfo(Action<TournamentData> dst, int tounNo, int team_no) =>
        NetManager.inst.ExchangePacket<OTPvPGetNextBattleInfoResponse>(reply => dst(reply.info), new OTPvPGetNextBattleInfoRequest(tounNo, team_no));

    /// <summary>
    /// Requests upcoming battles without giving a team number. The entries do not say which teams
    /// fight.
    /// </summary>
    public static TaskHandle OTPvPGetNextBattleInfoOutSide(Action<OTPvPGetBattleInfoListResponse.BattleInfo[]> dst, int tounNo) =>
        NetManager.inst.ExchangePacket<OTPvPGetBattleInfoListResponse>(reply => dst(reply.infoS!), new OTPvPGetNextBattleInfoRequestTeamOutside(tounNo));
}

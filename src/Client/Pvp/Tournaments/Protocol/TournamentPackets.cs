/*
 * Ties each tournament request type to the response type that answers it and to a packet type. The
 * methods of ServerAPI hand netManager only a request object and a callback, without naming a
 * packet type, so the pairs have to be in PacketRegistry before the first exchange.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class TournamentPackets
{
    /// <summary>
    /// The runtime calls this once, before other code of the module runs, so no explicit call is
    /// needed. The attribute compiles only on a static, parameterless method that is not private.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<OfficialPvPTeamEntryRequestPacket, OffisialPvPMakeTeamResponse>(PACKET_TYPE_OFFICIAL_PVP_TEAM_ENTRY);
        // Guild entry shares its response type with team entry, so one kind of callback serves
        // both; only request and packet type differ.
        PacketRegistry.Add<OGvGMakeRequest, OffisialPvPMakeTeamResponse>(PACKET_TYPE_OFFICIAL_GVG_ENTRY);
        PacketRegistry.Add<OfficialPvPRecruitOnOffRequestPacket, OffisialPvPRecuitFlgOnOffResponse>(PACKET_TYPE_OFFICIAL_PVP_RECRUIT_ON_OFF);
        PacketRegistry.Add<OPvPAppRequest, OPvPAppResponse>(PACKET_TYPE_OFFICIAL_PVP_APPLICATION);
        PacketRegistry.Add<OPvPGetCallForJobRequest, OPvPGetCallForJobListResponse>(PACKET_TYPE_OFFICIAL_GET_CALL_FOR_JOB_LIST);
        PacketRegistry.Add<OPvPGetAppListRequest, OPvPappListResponse>(PACKET_TYPE_OFFICIAL_PVP_GET_APP_LIST);
        PacketRegistry.Add<OPvPAnsAppResultSendRequest, OPvPAppResSendResponse>(PACKET_TYPE_OFFICIAL_PVP_ANS_APP_RES);
        PacketRegistry.Add<OfficialPvPRecAppAnsRequest, OPvPRecAppResponse>(PACKET_TYPE_OFFICIAL_PVP_REC_APP_ANS);
        PacketRegistry.Add<OPvPTeamMemberRequest, OPvPTeamMemberInfoResponse>(PACKET_TYPE_OFFICIAL_PVP_TEAM_MEMBER);
        PacketRegistry.Add<OPvPSecessionRequest, OPvPSecessionResponse>(PACKET_TYPE_OFFICIAL_PVP_SECESSION);
        PacketRegistry.Add<OPvPForcedSecessionRequest, OPvPForcedSecessionResponse>(PACKET_TYPE_OFFICIAL_PVP_FORCED_SECESSION);
        PacketRegistry.Add<OPvPGetTeamInfoRequest, OffisialPvPGetTeaminfoResponse>(PACKET_TYPE_OFFICIAL_PVP_GET_TEAM_INFO);
        PacketRegistry.Add<OPvPFinalFirstRequest, OPvPFinalFirstResponse>(PACKET_TYPE_OFFICIAL_PVP_FINAL_FIRST);
        PacketRegistry.Add<OPvPGetAffTableRequest, OPvPGetAffTableResponse>(PACKET_TYPE_OFFICIAL_PVP_GET_AFF_TABLE);
        // This request and the next have guild response types, which ServerAPI rebuilds as the
        // team types before its callers see them.
        PacketRegistry.Add<OGvGGetAffTableRequest, OGvGGetAffTableResponse>(PACKET_TYPE_OFFICIAL_GVG_AFF_TABLE);
        PacketRegistry.Add<OGvGGetGuildRequest, OGvGGetGuildResponse>(PACKET_TYPE_OFFICIAL_GVG_GUILD_TABLE);
        PacketRegistry.Add<OPvPFriendTeamInfoRequest, OPvPFriendTeamInfoResponse>(PACKET_TYPE_OFFICIAL_PVP_GET_FRIEND_TEAM_INFO);
        PacketRegistry.Add<OTPvPGetNextBattleInfoRequest, OTPvPGetNextBattleInfoResponse>(PACKET_TYPE_O_TPVP_GET_NEXT_BATTTLE_INFO);
        // Answered with a list type, unlike the similarly named request above.
        PacketRegistry.Add<OTPvPGetNextBattleInfoRequestTeamOutside, OTPvPGetBattleInfoListResponse>(PACKET_TYPE_OTPVPGET_BATTLEINFO_LIST);
        PacketRegistry.Add<TournamentFullListRequest, TournamentFullListResponse>(PACKET_TYPE_OPVP_GET_TOURNAMENT_FULL_LIST);
    }
}

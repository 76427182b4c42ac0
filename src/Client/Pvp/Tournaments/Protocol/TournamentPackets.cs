using System.Runtime.CompilerServices;
using static PacketType;

static class TournamentPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_TEAM_ENTRY, () => new OfficialPvPTeamEntryRequestPacket(), () => new OffisialPvPMakeTeamResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_GVG_ENTRY, () => new OGvGMakeRequest(), () => new OffisialPvPMakeTeamResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_RECRUIT_ON_OFF, () => new OfficialPvPRecruitOnOffRequestPacket(), () => new OffisialPvPRecuitFlgOnOffResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_APPLICATION, () => new OPvPAppRequest(), () => new OPvPAppResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_GET_CALL_FOR_JOB_LIST, () => new OPvPGetCallForJobRequest(), () => new OPvPGetCallForJobListResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_GET_APP_LIST, () => new OPvPGetAppListRequest(), () => new OPvPappListResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_ANS_APP_RES, () => new OPvPAnsAppResultSendRequest(), () => new OPvPAppResSendResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_REC_APP_ANS, () => new OfficialPvPRecAppAnsRequest(), () => new OPvPRecAppResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_TEAM_MEMBER, () => new OPvPTeamMemberRequest(), () => new OPvPTeamMemberInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_SECESSION, () => new OPvPSecessionRequest(), () => new OPvPSecessionResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_FORCED_SECESSION, () => new OPvPForcedSecessionRequest(), () => new OPvPForcedSecessionResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_GET_TEAM_INFO, () => new OPvPGetTeamInfoRequest(), () => new OffisialPvPGetTeaminfoResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_FINAL_FIRST, () => new OPvPFinalFirstRequest(), () => new OPvPFinalFirstResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_GET_AFF_TABLE, () => new OPvPGetAffTableRequest(), () => new OPvPGetAffTableResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_GVG_AFF_TABLE, () => new OGvGGetAffTableRequest(), () => new OGvGGetAffTableResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_GVG_GUILD_TABLE, () => new OGvGGetGuildRequest(), () => new OGvGGetGuildResponse());
        PacketRegistry.Add(PACKET_TYPE_OFFICIAL_PVP_GET_FRIEND_TEAM_INFO, () => new OPvPFriendTeamInfoRequest(), () => new OPvPFriendTeamInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_O_TPVP_GET_NEXT_BATTTLE_INFO, () => new OTPvPGetNextBattleInfoRequest(), () => new OTPvPGetNextBattleInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_OTPVPGET_BATTLEINFO_LIST, () => new OTPvPGetNextBattleInfoRequestTeamOutside(), () => new OTPvPGetBattleInfoListResponse());
        PacketRegistry.Add(PACKET_TYPE_OPVP_GET_TOURNAMENT_FULL_LIST, () => new TournamentFullListRequest(), () => new TournamentFullListResponse());
    }
}

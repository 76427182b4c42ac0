using System.Runtime.CompilerServices;
using static PacketType;

static class LimitedRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<LimitedRankingMatchGetRankingRequestPacket, LimitedRankingMatchGetRankingResponse>(
            PACKET_TYPE_LIMITED_RANKING_MATCH_GET_RANKING);
        PacketRegistry.Add<LimitedRankingMatchGetMyRankingDataRequestPacket, LimitedRankingMatchGetMyRankingResponse>(
            PACKET_TYPE_LIMITED_RANKING_MATCH_GET_MY_RANKING);
        PacketRegistry.Add<LimitedRankingMatchDataInitRequest, LimitedRankingMatchDataInitResponse>(PACKET_TYPE_LIMITED_RANKING_MATCH_INIT);
        PacketRegistry.Add<LimitedRankingMatchJoinTeamRequest, LimitedRankingMatchJoinTeamResponse>(PACKET_TYPE_LIMITED_RANKING_MATCH_JOIN_TEAM);
        PacketRegistry.Add<LimitedRankingMatchLeaveTeamRequest, LimitedRankingMatchLeaveTeamResponse>(PACKET_TYPE_LIMITED_RANKING_MATCH_LEAVE_TEAM);
        PacketRegistry.Add<LimitedRankingMatchForceLeaveTeamRequest, LimitedRankingMatchForceLeaveTeamResponse>(
            PACKET_TYPE_LIMITED_RANKING_MATCH_FORCE_LEAVE_TEAM);
    }
}

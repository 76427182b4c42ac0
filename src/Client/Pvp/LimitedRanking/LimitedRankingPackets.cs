using System.Runtime.CompilerServices;
using static PacketType;

static class LimitedRankingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_GET_RANKING,
            () => new LimitedRankingMatchGetRankingRequestPacket(), () => new LimitedRankingMatchGetRankingResponse());
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_GET_MY_RANKING,
            () => new LimitedRankingMatchGetMyRankingDataRequestPacket(), () => new LimitedRankingMatchGetMyRankingResponse());
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_INIT, () => new LimitedRankingMatchDataInitRequest(), () => new LimitedRankingMatchDataInitResponse());
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_JOIN_TEAM, () => new LimitedRankingMatchJoinTeamRequest(), () => new LimitedRankingMatchJoinTeamResponse());
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_LEAVE_TEAM,
            () => new LimitedRankingMatchLeaveTeamRequest(), () => new LimitedRankingMatchLeaveTeamResponse());
        PacketRegistry.Add(PACKET_TYPE_LIMITED_RANKING_MATCH_FORCE_LEAVE_TEAM,
            () => new LimitedRankingMatchForceLeaveTeamRequest(0), () => new LimitedRankingMatchForceLeaveTeamResponse());
    }
}

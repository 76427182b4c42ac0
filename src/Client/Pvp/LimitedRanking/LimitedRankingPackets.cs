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
    }
}

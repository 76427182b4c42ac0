using System.Runtime.CompilerServices;
using static PacketType;

static class PvpRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<PvpReserveRequest, PvpReserveResponsePacket>(PACKET_TYPE_PVP_RESERVE_ROOM);
        PacketRegistry.Add<PvpRoomDetailRequest, PvpRoomDetailResponsePacket>(PACKET_TYPE_PVP_GET_ROOM_DETAIL);
        PacketRegistry.Add<PvpTotalRankingRequest, PvpTotalRankingResponsePacket>(PACKET_TYPE_PVP_TOTAL_RANKING);
        PacketRegistry.Add<PvpReserveCancelRequest, PvpCancelResponsePacket>(PACKET_TYPE_PVP_CANCEL_ROOM);
        PacketRegistry.Add<PvpForceStartRequest, PvpForceStartResponsePacket>(PACKET_TYPE_PVP_FORCE_START);
        PacketRegistry.Add<PvpListRequest, PvpListRoomResponsePacket>(PACKET_TYPE_PVP_LIST_ROOM);
        PacketRegistry.Add<PvpMakeRoomRequest, PvpMakeRoomResponsePacket>(PACKET_TYPE_PVP_MAKE_ROOM);
        PacketRegistry.Add<PvpRoomDetailTeamInfoRequest, PvpRoomDetailTeamInfoResponsePacket>(PACKET_TYPE_PVP_GET_ROOM_DETAIL_TEAM_INFO);
        PacketRegistry.Add<PvpRoomDetailPlayerInfoRequest, PvpRoomDetailPlayerInfoResponsePacket>(PACKET_TYPE_PVP_GET_ROOM_DETAIL_PLAYER_INFO);
        PacketRegistry.Add<PvpRoomPlayerDetailRequest, PvpRoomPlayerDetailResponsePacket>(PACKET_TYPE_PVP_GET_ROOM_PLAYER_DETAIL);
        PacketRegistry.Add<PvpCountResultRequest, PvpCountResultResponse>(PACKET_TYPE_PVP_COUNT_RESULT);
    }
}

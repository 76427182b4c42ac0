using System.Runtime.CompilerServices;
using static PacketType;

static class PvpRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PVP_RESERVE_ROOM, () => new PvpReserveRequest(), () => new PvpReserveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_GET_ROOM_DETAIL, () => new PvpRoomDetailRequest(), () => new PvpRoomDetailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_TOTAL_RANKING, () => new PvpTotalRankingRequest(), () => new PvpTotalRankingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_CANCEL_ROOM, () => new PvpReserveCancelRequest(), () => new PvpCancelResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_FORCE_START, () => new PvpForceStartRequest(), () => new PvpForceStartResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_LIST_ROOM, () => new PvpListRequest(), () => new PvpListRoomResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_MAKE_ROOM, () => new PvpMakeRoomRequest(), () => new PvpMakeRoomResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_GET_ROOM_DETAIL_TEAM_INFO, () => new PvpRoomDetailTeamInfoRequest(), () => new PvpRoomDetailTeamInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_GET_ROOM_DETAIL_PLAYER_INFO, () => new PvpRoomDetailPlayerInfoRequest(), () => new PvpRoomDetailPlayerInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_GET_ROOM_PLAYER_DETAIL, () => new PvpRoomPlayerDetailRequest(), () => new PvpRoomPlayerDetailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_COUNT_RESULT, () => new PvpCountResultRequest(), () => new PvpCountResultResponse());
    }
}

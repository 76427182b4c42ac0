using System.Runtime.CompilerServices;
using static PacketType;

static class BattleRoyalPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_SEARCH_ROOM_INFO, () => new PvPvEBattleRoyalEventGetSearchRoomInfoRequest(),
            () => new PvPvEBattleRoyalEventGetSearchRoomInfoResponse());
    }
}

/*
 * Pairs the request and response classes of the draws paid with items with their packet types as
 * soon as the module loads.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class GachaPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GameGachaListRequest, GameGachaListLineupResponse>(PACKET_TYPE_GACHA_LIST_LINEUP);
        PacketRegistry.Add<GameGachaDoRequest, GameGachaDoResponse>(PACKET_TYPE_GACHA_DO);
    }
}

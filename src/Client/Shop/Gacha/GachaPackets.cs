using System.Runtime.CompilerServices;
using static PacketType;

static class GachaPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GACHA_LIST_LINEUP, () => new GameGachaListRequest(), () => new GameGachaListLineupResponse());
        PacketRegistry.Add(PACKET_TYPE_GACHA_DO, () => new GameGachaDoRequest(), () => new GameGachaDoResponse());
    }
}

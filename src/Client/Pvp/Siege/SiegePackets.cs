using System.Runtime.CompilerServices;
using static PacketType;

static class SiegePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_SIEGE_INFO_LIST, () => new FortInfoListRequest(), () => new FortInfoListResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_GET_ALLIANCE_INFO, () => new SiegeGetAllianceInfoRequest(), () => new SiegeGetAllianceInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_GET_ALLIANCE_GUILD, () => new SiegeGetAllianceGuildRequest(), () => new SiegeGetAllianceGuildResponse());
    }
}

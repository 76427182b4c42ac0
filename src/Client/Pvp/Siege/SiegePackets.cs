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
        PacketRegistry.Add(PACKET_TYPE_SIEGE_MAKE_ALLIANCE, () => new SiegeMakeAllianceRequest(), () => new SiegeMakeAllianceResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_ALLIANCE_FORCE_RELEASE, () => new SiegeAllianceForceReleaseRequest(), () => new SiegeAllianceForceReleaseResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_GET_CALL_FOR_JOB_LIST, () => new SiegeGetCallForJobListRequest(), () => new SiegeGetCallForJobListResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_GET_CALL_FOR_JOB_LIST_FROM_NAME, () => new SiegeGetCallForJobListFromNameRequest(),
            () => new SiegeGetCallForJobListFromNameResponse());
    }
}

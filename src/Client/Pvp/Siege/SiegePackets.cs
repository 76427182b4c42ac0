using System.Runtime.CompilerServices;
using static PacketType;

static class SiegePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<FortInfoListRequest, FortInfoListResponse>(PACKET_TYPE_SIEGE_INFO_LIST);
        PacketRegistry.Add<SiegeGetAllianceInfoRequest, SiegeGetAllianceInfoResponse>(PACKET_TYPE_SIEGE_GET_ALLIANCE_INFO);
        PacketRegistry.Add<SiegeGetAllianceGuildRequest, SiegeGetAllianceGuildResponse>(PACKET_TYPE_SIEGE_GET_ALLIANCE_GUILD);
        PacketRegistry.Add<SiegeMakeAllianceRequest, SiegeMakeAllianceResponse>(PACKET_TYPE_SIEGE_MAKE_ALLIANCE);
        PacketRegistry.Add<SiegeAllianceForceReleaseRequest, SiegeAllianceForceReleaseResponse>(PACKET_TYPE_SIEGE_ALLIANCE_FORCE_RELEASE);
        PacketRegistry.Add<SiegeGetCallForJobListRequest, SiegeGetCallForJobListResponse>(PACKET_TYPE_SIEGE_GET_CALL_FOR_JOB_LIST);
        PacketRegistry.Add<SiegeGetCallForJobListFromNameRequest, SiegeGetCallForJobListFromNameResponse>(
            PACKET_TYPE_SIEGE_GET_CALL_FOR_JOB_LIST_FROM_NAME);
        PacketRegistry.Add<SiegeRecuitFlgOnOffRequest, SiegeRecuitFlgOnOffResponse>(PACKET_TYPE_SIEGE_RECRUIT_ON_OFF);
        PacketRegistry.Add<SiegeSendAppRequest, SiegeSendAppResponse>(PACKET_TYPE_SIEGE_SEND_APP);
        PacketRegistry.Add<SiegeGetAppListRequest, SiegeGetAppListResponse>(PACKET_TYPE_SIEGE_GET_APP_LIST);
        PacketRegistry.Add<SiegeAnsAppResRequest, SiegeAnsAppResResponse>(PACKET_TYPE_SIEGE_ANS_APP_RES);
        PacketRegistry.Add<SiegeRecAppAnsRequest, SiegeRecAppAnsResponse>(PACKET_TYPE_SIEGE_REC_APP_ANS);
        PacketRegistry.Add<SiegeAllianceReleaseRequest, SiegeAllianceReleaseResponse>(PACKET_TYPE_SIEGE_ALLIANCE_RELEASE);
        PacketRegistry.Add<FortInfoDetailRequest, FortInfoDetailResponse>(PACKET_TYPE_SIEGE_INFO_DETAIL);
    }
}

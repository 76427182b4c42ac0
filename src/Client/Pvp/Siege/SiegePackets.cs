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
        PacketRegistry.Add(PACKET_TYPE_SIEGE_RECRUIT_ON_OFF, () => new SiegeRecuitFlgOnOffRequest(), () => new SiegeRecuitFlgOnOffResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_SEND_APP, () => new SiegeSendAppRequest(), () => new SiegeSendAppResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_GET_APP_LIST, () => new SiegeGetAppListRequest(), () => new SiegeGetAppListResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_ANS_APP_RES, () => new SiegeAnsAppResRequest(), () => new SiegeAnsAppResResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_REC_APP_ANS, () => new SiegeRecAppAnsRequest(), () => new SiegeRecAppAnsResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_ALLIANCE_RELEASE, () => new SiegeAllianceReleaseRequest(), () => new SiegeAllianceReleaseResponse());
        PacketRegistry.Add(PACKET_TYPE_SIEGE_INFO_DETAIL, () => new FortInfoDetailRequest(), () => new FortInfoDetailResponse());
    }
}

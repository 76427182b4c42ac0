using System.Runtime.CompilerServices;
using static PacketType;

static class GuildGuardianPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildGuardianDeliveRequest, GuildGuardianDeliveResponse>(PACKET_TYPE_GUILD_GUARDIAN_DELIVE);
        PacketRegistry.Add<GuildGuardianDeliveUIDRequest, GuildGuardianDeliveUIDResponse>(PACKET_TYPE_GUILD_GUARDIAN_DELIVE_UID);
        PacketRegistry.Add<GuildGuardianGetDeliveRequest, GuildGuardianGetDeliveResponse>(PACKET_TYPE_GUILD_GUARDIAN_GET_DELIVE);
        PacketRegistry.Add<GuildGuardianGetRequest, GuildGuardianGetResponse>(PACKET_TYPE_GUILD_GUARDIAN_GET);
        PacketRegistry.Add<GuildGuardianGetInfoRequest, GuildGuardianGetInfoResponse>(PACKET_TYPE_GUILD_GUARDIAN_GET_INFO);
        PacketRegistry.Add<GuildGuardianGetInfoLAlliRequest, GuildGuardianGetInfoLAlliResponse>(PACKET_TYPE_GUILD_GUARDIAN_GET_INFO_L_ALLI);
        PacketRegistry.Add<GuildGuardianGetInfoLAllAllianceRequest, GuildGuardianGetInfoLAllAllianceResponse>(
            PACKET_TYPE_GUILD_GUARDIAN_GET_INFO_L_ALLI_ALL);
        PacketRegistry.Add<GuildGuardianLvUpRequest, GuildGuardianLvUpResponse>(PACKET_TYPE_GUILD_GUARDIAN_LV_UP);
        PacketRegistry.Add<GuildGuardianStUpConfirmRequest, GuildGuardianStUpConfirmResponse>(PACKET_TYPE_GUILD_GUARDIAN_ST_UP_CONFIRM);
        PacketRegistry.Add<GuildGuardianStUpRequest, GuildGuardianStUpResponse>(PACKET_TYPE_GUILD_GUARDIAN_ST_UP);
        PacketRegistry.Add<GuildGuardianFacilityUpRequest, GuildGuardianFacilityUpResponse>(PACKET_TYPE_GUILD_GUARDIAN_FACILITY_UP);
        PacketRegistry.Add<GuildGuardianGetFacilityInfoRequest, GuildGuardianGetFacilityInfoResponse>(PACKET_TYPE_GUILD_GUARDIAN_GET_FACILITY_INFO);
        PacketRegistry.Add<GuildGuardianChangeRequest, GuildGuardianChangeResponse>(PACKET_TYPE_GUILD_GUARDIAN_CHANGE);
        PacketRegistry.Add<GuildGuardianReleaseRequest, GuildGuardianReleaseResponse>(PACKET_TYPE_GUILD_GUARDIAN_RELEASE);
        PacketRegistry.Add<GuildGuardianRebirthRequest, GuildGuardianRebirthResponse>(PACKET_TYPE_GUILD_GUARDIAN_REBIRTH);
    }
}

using System.Runtime.CompilerServices;
using static PacketType;

static class GuildGuardianPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_DELIVE, () => new GuildGuardianDeliveRequest(), () => new GuildGuardianDeliveResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_DELIVE_UID, () => new GuildGuardianDeliveUIDRequest(), () => new GuildGuardianDeliveUIDResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET_DELIVE, () => new GuildGuardianGetDeliveRequest(), () => new GuildGuardianGetDeliveResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET, () => new GuildGuardianGetRequest(), () => new GuildGuardianGetResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET_INFO, () => new GuildGuardianGetInfoRequest(), () => new GuildGuardianGetInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET_INFO_L_ALLI, () => new GuildGuardianGetInfoLAlliRequest(), () => new GuildGuardianGetInfoLAlliResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET_INFO_L_ALLI_ALL, () => new GuildGuardianGetInfoLAllAllianceRequest(),
            () => new GuildGuardianGetInfoLAllAllianceResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_LV_UP, () => new GuildGuardianLvUpRequest(), () => new GuildGuardianLvUpResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_ST_UP_CONFIRM, () => new GuildGuardianStUpConfirmRequest(), () => new GuildGuardianStUpConfirmResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_ST_UP, () => new GuildGuardianStUpRequest(), () => new GuildGuardianStUpResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_FACILITY_UP, () => new GuildGuardianFacilityUpRequest(), () => new GuildGuardianFacilityUpResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_GET_FACILITY_INFO,
            () => new GuildGuardianGetFacilityInfoRequest(), () => new GuildGuardianGetFacilityInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_CHANGE, () => new GuildGuardianChangeRequest(), () => new GuildGuardianChangeResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_RELEASE, () => new GuildGuardianReleaseRequest(), () => new GuildGuardianReleaseResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_GUARDIAN_REBIRTH, () => new GuildGuardianRebirthRequest(), () => new GuildGuardianRebirthResponse());
    }
}

using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FACILITY_ENTRY, () => new GuildRoomFacilityEntryRequestPacket(), () => new GuildRoomFacilityEntryResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FACILITY_RENTAL, () => new GuildRoomFacilityRentalRequestPacket(), () => new GuildRoomFacilityRentalResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_RENTAL_INFO, () => new GuildRoomRentalInfoRequestPacket(), () => new GuildRoomRentalInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_MATERIAL_INFO, () => new GuildRoomMaterialInfoRequestPacket(), () => new GuildRoomMaterialInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FACILITY_ENABLE_RENTAL, () => new GuildRoomFacilityEnableRentalRequestPacket(),
            () => new GuildRoomFacilityEnableRentalResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_RENTAL_SECTION_OPEN,
            () => new GuildRoomRentalSectionOpenRequestPacket(), () => new GuildRoomRentalSectionOpenResponsePacket());
    }
}

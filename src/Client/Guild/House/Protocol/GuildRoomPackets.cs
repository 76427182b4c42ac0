using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildRoomFacilityEntryRequestPacket, GuildRoomFacilityEntryResponsePacket>(PACKET_TYPE_GUILD_ROOM_FACILITY_ENTRY);
        PacketRegistry.Add<GuildRoomFacilityRentalRequestPacket, GuildRoomFacilityRentalResponsePacket>(PACKET_TYPE_GUILD_ROOM_FACILITY_RENTAL);
        PacketRegistry.Add<GuildRoomRentalInfoRequestPacket, GuildRoomRentalInfoResponsePacket>(PACKET_TYPE_GUILD_ROOM_FARM_RENTAL_INFO);
        PacketRegistry.Add<GuildRoomMaterialInfoRequestPacket, GuildRoomMaterialInfoResponsePacket>(PACKET_TYPE_GUILD_ROOM_MATERIAL_INFO);
        PacketRegistry.Add<GuildRoomFacilityEnableRentalRequestPacket, GuildRoomFacilityEnableRentalResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_FACILITY_ENABLE_RENTAL);
        PacketRegistry.Add<GuildRoomRentalSectionOpenRequestPacket, GuildRoomRentalSectionOpenResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_RENTAL_SECTION_OPEN);
    }
}

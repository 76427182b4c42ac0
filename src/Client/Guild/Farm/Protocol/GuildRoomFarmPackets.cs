using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomFarmPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildRoomFarmPlantSeedPacket, GuildRoomFarmPlantSeedResponsePacket>(PACKET_TYPE_GUILD_ROOM_FARM_PLANT_SEED);
        PacketRegistry.Add<GuildRoomFarmHarvestRequestPacket, GuildRoomFarmHarvestResponsePacket>(PACKET_TYPE_GUILD_ROOM_FARM_PLANT_HARVEST);
        PacketRegistry.Add<GuildRoomFarmHarvestGainRequestPacket, GuildRoomFarmHarvestGainResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_FARM_PLANT_HARVEST_GAIN);
        PacketRegistry.Add<GuildRoomFarmTimeItemRequestPacket, GuildRoomFarmTimeItemResponsePacket>(PACKET_TYPE_GUILD_ROOM_FARM_TIME_ITEM);
        PacketRegistry.Add<GuildRoomFarmHarvestClearRequestPacket, GuildRoomFarmHarvestClearResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_FARM_HARVEST_CLEAR);
        PacketRegistry.Add<GuildRoomFarmSingleGetRequestPacket, GuildRoomFarmSingleGetResponsePacket>(PACKET_TYPE_GUILD_ROOM_FARM_SINGLE_GET);
    }
}

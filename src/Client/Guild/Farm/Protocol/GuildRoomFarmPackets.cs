using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomFarmPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_PLANT_SEED, () => new GuildRoomFarmPlantSeedPacket(), () => new GuildRoomFarmPlantSeedResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_PLANT_HARVEST, () => new GuildRoomFarmHarvestRequestPacket(), () => new GuildRoomFarmHarvestResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_PLANT_HARVEST_GAIN,
            () => new GuildRoomFarmHarvestGainRequestPacket(), () => new GuildRoomFarmHarvestGainResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_TIME_ITEM, () => new GuildRoomFarmTimeItemRequestPacket(), () => new GuildRoomFarmTimeItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_HARVEST_CLEAR,
            () => new GuildRoomFarmHarvestClearRequestPacket(), () => new GuildRoomFarmHarvestClearResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FARM_SINGLE_GET, () => new GuildRoomFarmSingleGetRequestPacket(), () => new GuildRoomFarmSingleGetResponsePacket());
    }
}

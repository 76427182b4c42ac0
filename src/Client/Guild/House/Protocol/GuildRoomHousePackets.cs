using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomHousePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_CREATE, () => new GuildRoomHouseCreateRequestPacket(), () => new GuildRoomHouseCreateResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_INFO, () => new GuildRoomHouseSlotInfoRequestPacket(), () => new GuildRoomHouseSlotInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_CREATE_CATEGORY_GET, () => new GuildRoomHouseCreateCategoryGetRequestPacket(),
            () => new GuildRoomHouseCreateCategoryGetResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_OPEN, () => new GuildRoomHouseSlotOpenRequestPacket(), () => new GuildRoomHouseSlotOpenResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_TIME_ITEM, () => new GuildRoomHouseTimeItemRequestPacket(), () => new GuildRoomHouseTimeItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_LOCK, () => new GuildRoomHouseSlotLockRequestPacket(), () => new GuildRoomHouseSlotLockResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_LEVEL_GET, () => new GuildRoomHouseLevelGetRequestPacket(), () => new GuildRoomHouseLevelGetResponsePacket());

        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_CHANGE,
            () => new GuildRoomHouseLayoutChangeRequestPacket(), () => new GuildRoomHouseLayoutChangeResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_GARAGE_GET, () => new GuildRoomHouseGarageGetRequestPacket(), () => new GuildRoomHouseGarageGetResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_GET, () => new GuildRoomHouseLayoutGetRequestPacket(), () => new GuildRoomHouseLayoutGetResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_START,
            () => new GuildRoomHouseLayoutStartRequestPacket(), () => new GuildRoomHouseLayoutStartResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ROOM_FURNITURE_SEL, () => new GuildRoomFirnitureSelRequestPacket(), () => new GuildRoomFurnitureSelResponsePacket());
    }
}

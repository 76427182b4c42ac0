using System.Runtime.CompilerServices;
using static PacketType;

static class GuildRoomHousePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildRoomHouseCreateRequestPacket, GuildRoomHouseCreateResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_CREATE);
        PacketRegistry.Add<GuildRoomHouseSlotInfoRequestPacket, GuildRoomHouseSlotInfoResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_INFO);
        PacketRegistry.Add<GuildRoomHouseCreateCategoryGetRequestPacket, GuildRoomHouseCreateCategoryGetResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_HOUSE_CREATE_CATEGORY_GET);
        PacketRegistry.Add<GuildRoomHouseSlotOpenRequestPacket, GuildRoomHouseSlotOpenResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_OPEN);
        PacketRegistry.Add<GuildRoomHouseTimeItemRequestPacket, GuildRoomHouseTimeItemResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_TIME_ITEM);
        PacketRegistry.Add<GuildRoomHouseSlotLockRequestPacket, GuildRoomHouseSlotLockResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_SLOT_LOCK);
        PacketRegistry.Add<GuildRoomHouseLevelGetRequestPacket, GuildRoomHouseLevelGetResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_LEVEL_GET);

        PacketRegistry.Add<GuildRoomHouseLayoutChangeRequestPacket, GuildRoomHouseLayoutChangeResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_CHANGE);
        PacketRegistry.Add<GuildRoomHouseGarageGetRequestPacket, GuildRoomHouseGarageGetResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_GARAGE_GET);
        PacketRegistry.Add<GuildRoomHouseLayoutGetRequestPacket, GuildRoomHouseLayoutGetResponsePacket>(PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_GET);
        PacketRegistry.Add<GuildRoomHouseLayoutStartRequestPacket, GuildRoomHouseLayoutStartResponsePacket>(
            PACKET_TYPE_GUILD_ROOM_HOUSE_LAYOUT_START);
        PacketRegistry.Add<GuildRoomFirnitureSelRequestPacket, GuildRoomFurnitureSelResponsePacket>(PACKET_TYPE_GUILD_ROOM_FURNITURE_SEL);
    }
}

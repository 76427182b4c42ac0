/*
 * Ties each wardrobe request and its response to one packet type in the registry. The runtime
 * calls the module initializer by itself before other code of this module runs, so no explicit
 * call is needed, but a new pair has to be added here.
 */
using System.Runtime.CompilerServices;
using AvatarGarage;
using static PacketType;

static class AvatarGaragePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<AvatarGaragePutItemRequestPacket, AvatarGaragePutItemResponsePacket>(PACKET_TYPE_PUT_AVATAR_GARAGE_ITEM);
        PacketRegistry.Add<AvatarGarageTakeOutItemRequestPacket, AvatarGarageTakeOutItemResponsePacket>(PACKET_TYPE_TAKE_OUT_AVATAR_GARAGE_ITEM);
        PacketRegistry.Add<AvatarGarageMoveFromShopRequestPacket, AvatarGarageMoveFromShopResponsePacket>(
            PACKET_TYPE_MOVE_AVATAR_GARAGE_ITEM_FROM_SHOPBOX);
        PacketRegistry.Add<AvatarGarageGetInfoRequestPacket, AvatarGarageGetInfoResponsePacket>(PACKET_TYPE_GET_AVATAR_GARAGE_INFO);
    }
}

using System.Runtime.CompilerServices;
using AvatarGarage;
using static PacketType;

static class AvatarGaragePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PUT_AVATAR_GARAGE_ITEM, () => new AvatarGaragePutItemRequestPacket(), () => new AvatarGaragePutItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TAKE_OUT_AVATAR_GARAGE_ITEM, () => new AvatarGarageTakeOutItemRequestPacket(), () => new AvatarGarageTakeOutItemResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOVE_AVATAR_GARAGE_ITEM_FROM_SHOPBOX,
            () => new AvatarGarageMoveFromShopRequestPacket(), () => new AvatarGarageMoveFromShopResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_AVATAR_GARAGE_INFO, () => new AvatarGarageGetInfoRequestPacket(), () => new AvatarGarageGetInfoResponsePacket());
    }
}

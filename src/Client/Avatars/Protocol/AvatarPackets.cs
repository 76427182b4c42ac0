using System.Runtime.CompilerServices;
using static PacketType;

static class AvatarPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHRAVATAR, null, () => new ChrAvatarResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRAVATAR2, null, () => new ChrAvatar2ResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHRACTER_EQUIP_RENTAL_AVATAR_LIST,
            () => new CharacterEquipRentalAvatarListRequestPacket(), () => new CharacterEquipRentalAvatarListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHARACTER_LOOKS_INFO, () => new CharacterLooksInfoRequestPacket(), () => new CharacterLooksInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_HAIR_SALON_MODIFY, () => new HairSalonModifyRequest(), () => new HairSalonModifyResponse());
        PacketRegistry.Add(PACKET_TYPE_RENTAL_AVATAR_DATA_LIST, () => new RentalAvatarDataListRequestPacket(), () => new RentalAvatarDataListResponsePacket());
    }
}

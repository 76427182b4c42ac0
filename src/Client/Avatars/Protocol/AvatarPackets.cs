/*
 * Registers the packets for looks, rental costumes and the hairdresser when the module is loaded,
 * without an explicit call.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class AvatarPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The two appearance packets are registered with AddReply, which takes only a response
        // type, because they are not paired with a request here. The others name both halves of an
        // exchange.
        PacketRegistry.AddReply<ChrAvatarResponsePacket>(PACKET_TYPE_CHRAVATAR);
        PacketRegistry.AddReply<ChrAvatar2ResponsePacket>(PACKET_TYPE_CHRAVATAR2);
        PacketRegistry.Add<CharacterEquipRentalAvatarListRequestPacket, CharacterEquipRentalAvatarListResponsePacket>(
            PACKET_TYPE_CHRACTER_EQUIP_RENTAL_AVATAR_LIST);
        PacketRegistry.Add<CharacterLooksInfoRequestPacket, CharacterLooksInfoResponsePacket>(PACKET_TYPE_CHARACTER_LOOKS_INFO);
        PacketRegistry.Add<HairSalonModifyRequest, HairSalonModifyResponse>(PACKET_TYPE_HAIR_SALON_MODIFY);
        PacketRegistry.Add<RentalAvatarDataListRequestPacket, RentalAvatarDataListResponsePacket>(PACKET_TYPE_RENTAL_AVATAR_DATA_LIST);
    }
}

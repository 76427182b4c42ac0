/*
 * A module initializer enters three pairs of request and response types in the packet registry,
 * each pair under one packet type, when the module loads.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class BonusPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<CharSpecialBonusInfoRequest, CharSpecialBonusInfoResponsePacket>(PACKET_TYPE_CHR_SPECIAL_BONUS);
        PacketRegistry.Add<BuffExListRequestPacket, BuffExListResponsePacket>(PACKET_TYPE_BUFFEX_LIST);
        PacketRegistry.Add<CharacterBuffAffectInfoRequestPacket, CharacterBuffAffectInfoResponsePacket>(PACKET_TYPE_BUFF_AFFECT_INFO);
    }
}

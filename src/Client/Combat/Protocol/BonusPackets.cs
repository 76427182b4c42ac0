using System.Runtime.CompilerServices;
using static PacketType;

static class BonusPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHR_SPECIAL_BONUS, () => new CharSpecialBonusInfoRequest(), () => new CharSpecialBonusInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BUFFEX_LIST, () => new BuffExListRequestPacket(), () => new BuffExListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BUFF_AFFECT_INFO, () => new CharacterBuffAffectInfoRequestPacket(), () => new CharacterBuffAffectInfoResponsePacket());
    }
}

using System.Runtime.CompilerServices;

static class BonusPackets
{
    [ModuleInitializer]
    internal static void Register() =>
        PacketRegistry.Add(PacketType.PACKET_TYPE_CHR_SPECIAL_BONUS, () => new CharSpecialBonusInfoRequest(), () => new CharSpecialBonusInfoResponsePacket());
}

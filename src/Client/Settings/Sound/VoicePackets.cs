/*
 * Registers how the voice list request and response are created, when the module is initialised.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class VoicePackets
{
    [ModuleInitializer]
    internal static void Register() =>
        PacketRegistry.Add(PACKET_TYPE_VOICE_LIST, () => new AccountVoiceListRequestPacket(), () => new AccountVoiceListResponsePacket());
}

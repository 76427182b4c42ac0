/*
 * Ties each gesture request to its response type under a packet type ID, once, when the module is
 * initialized.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class EmotionPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<EmotionRequest, EmotionResponsePacket>(PACKET_TYPE_EMOTION_KBN);
        PacketRegistry.Add<AccountEmotionListRequestPacket, AccountEmotionListResponsePacket>(PACKET_TYPE_EMOTION_LIST);
    }
}

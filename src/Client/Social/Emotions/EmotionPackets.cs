using System.Runtime.CompilerServices;
using static PacketType;

static class EmotionPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_EMOTION_KBN, () => new EmotionRequest(), () => new EmotionResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_EMOTION_LIST, () => new AccountEmotionListRequestPacket(), () => new AccountEmotionListResponsePacket());
    }
}

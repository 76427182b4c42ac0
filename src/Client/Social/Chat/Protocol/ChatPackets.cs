using System.Runtime.CompilerServices;
using static PacketType;

static class ChatPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHAT, () => new ChatRequestPacket(), () => new ChatResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TRANSLATE_SAVE_USE_LANGUAGE,
            () => new TranslateSaveUseLanguageRequestPacket(), () => new TranslateSaveUseLanguageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TRANSLATE_START, () => new TranslateRequestPacket(), () => new TranslateUpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_WORLD_REGION_CHAT_COOL_TIME,
            () => new WorldRegionChatCoolTimeRequestPacket(), () => new WorldRegionChatCoolTimeResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_WORLD_REGION_CHAT_ERROR, null, () => new WorldRegionChatErrorResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TWEETBUFF_USE, () => new TweetBuffUseRequestPacket(), () => new TweetBuffUseResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TWEETBUFF_WORDING, () => new TweetBuffWordingRequestPacket(), () => new TweetBuffWordingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CHAT_LOG_GET, () => new ChatLogGetRequestPacket(), () => new ChatLogGetResponsePacket());
    }
}

using System.Runtime.CompilerServices;
using static PacketType;

static class ChatPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ChatRequestPacket, ChatResponsePacket>(PACKET_TYPE_CHAT);
        PacketRegistry.Add<TranslateSaveUseLanguageRequestPacket, TranslateSaveUseLanguageResponsePacket>(PACKET_TYPE_TRANSLATE_SAVE_USE_LANGUAGE);
        PacketRegistry.Add<TranslateRequestPacket, TranslateUpResponsePacket>(PACKET_TYPE_TRANSLATE_START);
        PacketRegistry.Add<WorldRegionChatCoolTimeRequestPacket, WorldRegionChatCoolTimeResponsePacket>(PACKET_TYPE_WORLD_REGION_CHAT_COOL_TIME);
        PacketRegistry.AddReply<WorldRegionChatErrorResponsePacket>(PACKET_TYPE_WORLD_REGION_CHAT_ERROR);
        PacketRegistry.Add<TweetBuffUseRequestPacket, TweetBuffUseResponsePacket>(PACKET_TYPE_TWEETBUFF_USE);
        PacketRegistry.Add<TweetBuffWordingRequestPacket, TweetBuffWordingResponsePacket>(PACKET_TYPE_TWEETBUFF_WORDING);
        PacketRegistry.Add<ChatLogGetRequestPacket, ChatLogGetResponsePacket>(PACKET_TYPE_CHAT_LOG_GET);
    }
}

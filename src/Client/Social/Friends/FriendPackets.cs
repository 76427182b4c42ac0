using System.Runtime.CompilerServices;
using static PacketType;

static class FriendPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<FriendInfoRequestPacket, FriendInfoResponsePacket>(PACKET_TYPE_FRIENDINFO);
        PacketRegistry.Add<FrinedAskRequest, FriendAskRespons>(PACKET_TYPE_FRIEND_ASK_KBN);
        PacketRegistry.Add<FrinedAnswerRequest, FriendAnswerRespons>(PACKET_TYPE_FRIEND_ANSWER_KBN);
        PacketRegistry.AddReply<FriendPromptRespons>(PACKET_TYPE_FRIEND_PROMPT_KBN);
        PacketRegistry.Add<FrinedDelRequest, FriendDelRespons>(PACKET_TYPE_FRIEND_DEL_KBN);
    }
}

using System.Runtime.CompilerServices;
using static PacketType;

static class FriendPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_FRIENDINFO, () => new FriendInfoRequestPacket(), () => new FriendInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_FRIEND_ASK_KBN, () => new FrinedAskRequest(), () => new FriendAskRespons());
        PacketRegistry.Add(PACKET_TYPE_FRIEND_ANSWER_KBN, () => new FrinedAnswerRequest(), () => new FriendAnswerRespons());
        PacketRegistry.Add(PACKET_TYPE_FRIEND_PROMPT_KBN, null, () => new FriendPromptRespons());
        PacketRegistry.Add(PACKET_TYPE_FRIEND_DEL_KBN, () => new FrinedDelRequest(), () => new FriendDelRespons());
    }
}

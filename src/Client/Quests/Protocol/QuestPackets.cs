using System.Runtime.CompilerServices;
using static PacketType;

static class QuestPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_QUEST_ACCEPT_LIST, () => new QuestAcceptListRequest(), () => new QuestAcceptListResponse());
        PacketRegistry.Add(PACKET_TYPE_QUEST_CLEAR_LIST, () => new QuestClearListRequest(), () => new QuestClearListResponse());
        PacketRegistry.Add(PACKET_TYPE_TUTORIAL_CLEAR_CHECK, () => new TutorialClearCheckRequestPacket(), () => new TutorialClearCheckResponsePacket());
    }
}

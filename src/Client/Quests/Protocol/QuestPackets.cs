using System.Runtime.CompilerServices;
using static PacketType;

static class QuestPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_QUEST_ACCEPT_LIST, () => new QuestAcceptListRequest(), () => new QuestAcceptListResponse());
        PacketRegistry.Add(PACKET_TYPE_QUEST_CLEAR_LIST, () => new QuestClearListRequest(), () => new QuestClearListResponse());
        PacketRegistry.Add(PACKET_TYPE_TUTORIAL_SPECIAL, () => new TutorialSpecialRequest(), () => new TutorialSpecialResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_RELIEF_SETTING, () => new ReliefSetingsRequestPacket(), () => new ReliefSetingsResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_RELIFE_LIST, () => new ReliefListRequestPacket(), () => new ReliefListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_COMPLETED_TUTORIAL_TIME, () => new GetCompletedTutorialRequestPacket(), () => new GetCompletedTutorialResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_TUTORIAL_CLEAR_CHECK, () => new TutorialClearCheckRequestPacket(), () => new TutorialClearCheckResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_QUEST_CLEAR_RESERVE, () => new QuestClearReserveRequest(), () => new QuestClearReserveResponse());
        PacketRegistry.Add(PACKET_TYPE_QUEST_RANDOM_AUTO_ACCEPT, () => new QuestRandomAutoAcceptRequest(), () => new QuestRandomAutoAcceptResponse());
        PacketRegistry.Add(PACKET_TYPE_QUEST_FINISH, () => new QuestFinishRequest(), () => new QuestFinishResponse());
        PacketRegistry.Add(PACKET_TYPE_QUEST_WORLD_ITEM_SEND, () => new QuestWorldItemSendRequest(), () => new QuestWorldItemSendResponse());
    }
}

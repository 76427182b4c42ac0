/*
 * Tells PacketRegistry which request and response classes belong to each packet type. Besides the
 * quest packets, the list covers those for tutorials and relief.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class QuestPackets
{
    /// <summary>
    /// Runs when the module is loaded, before its other code uses the registry, so nothing has to
    /// call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // Each entry ties three things together: the request, the response that answers it and
        // their packet type. A new pair of quest packets needs an entry here as well as its
        // classes.
        PacketRegistry.Add<QuestAcceptListRequest, QuestAcceptListResponse>(PACKET_TYPE_QUEST_ACCEPT_LIST);
        PacketRegistry.Add<QuestClearListRequest, QuestClearListResponse>(PACKET_TYPE_QUEST_CLEAR_LIST);
        PacketRegistry.Add<TutorialSpecialRequest, TutorialSpecialResponsePacket>(PACKET_TYPE_TUTORIAL_SPECIAL);
        PacketRegistry.Add<ReliefSetingsRequestPacket, ReliefSetingsResponsePacket>(PACKET_TYPE_RELIEF_SETTING);
        PacketRegistry.Add<ReliefListRequestPacket, ReliefListResponsePacket>(PACKET_TYPE_RELIFE_LIST);
        PacketRegistry.Add<GetCompletedTutorialRequestPacket, GetCompletedTutorialResponsePacket>(PACKET_TYPE_GET_COMPLETED_TUTORIAL_TIME);
        PacketRegistry.Add<TutorialClearCheckRequestPacket, TutorialClearCheckResponsePacket>(PACKET_TYPE_TUTORIAL_CLEAR_CHECK);
        PacketRegistry.Add<QuestClearReserveRequest, QuestClearReserveResponse>(PACKET_TYPE_QUEST_CLEAR_RESERVE);
        PacketRegistry.Add<QuestRandomAutoAcceptRequest, QuestRandomAutoAcceptResponse>(PACKET_TYPE_QUEST_RANDOM_AUTO_ACCEPT);
        PacketRegistry.Add<QuestFinishRequest, QuestFinishResponse>(PACKET_TYPE_QUEST_FINISH);
        PacketRegistry.Add<QuestWorldItemSendRequest, QuestWorldItemSendResponse>(PACKET_TYPE_QUEST_WORLD_ITEM_SEND);
    }
}

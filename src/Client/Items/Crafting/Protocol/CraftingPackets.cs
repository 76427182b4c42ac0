using System.Runtime.CompilerServices;
using static PacketType;

static class CraftingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CREATION_KBN, () => new CreatinRequest(), () => new CreationResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CREATION_LIST_KBN, () => new CreatinListRequest(), () => new CreationListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_CREATION_LIST_FOR_SKILL, () => new CreationListForSkillRequest(), () => new CreationListForSkillResponsePacket());
        NetManager.AddSystemPacket<CreationResponsePacket>(PACKET_TYPE_CREATION_KBN, CraftingNews.Tell);
        NetManager.AddSystemPacket<CreationListForSkillResponsePacket>(PACKET_TYPE_CREATION_LIST_FOR_SKILL, CraftingNews.Tell);
    }
}

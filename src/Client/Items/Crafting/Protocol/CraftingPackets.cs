/*
 * Links each crafting request to its response under a packet type. As a module initializer,
 * Register needs no caller. Responses to single crafts and skill lists also go to
 * CraftingNews.Tell as system packets.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class CraftingPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<CreatinRequest, CreationResponsePacket>(PACKET_TYPE_CREATION_KBN);
        PacketRegistry.Add<CreatinListRequest, CreationListResponsePacket>(PACKET_TYPE_CREATION_LIST_KBN);
        PacketRegistry.Add<CreationListForSkillRequest, CreationListForSkillResponsePacket>(PACKET_TYPE_CREATION_LIST_FOR_SKILL);
        NetManager.AddSystemPacket<CreationResponsePacket>(PACKET_TYPE_CREATION_KBN, CraftingNews.Tell);
        NetManager.AddSystemPacket<CreationListForSkillResponsePacket>(PACKET_TYPE_CREATION_LIST_FOR_SKILL, CraftingNews.Tell);
    }
}

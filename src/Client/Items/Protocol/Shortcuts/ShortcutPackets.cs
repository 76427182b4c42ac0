using System.Runtime.CompilerServices;
using static PacketType;

static class ShortcutPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<ShortcutGroupInfoRequestPacket, ShortcutGroupInfoRsponsePacket>(PACKET_TYPE_SHORTCUT_GROUP_INFO);
        PacketRegistry.Add<ShortcutGroupUpdateRequestPacket, ShortcutGroupUpdateRsponsePacket>(PACKET_TYPE_SHORTCUT_GROUP_UPDATE);
        PacketRegistry.Add<ShortcutAllGroupInfoRequestPacket, ShortcutAllGroupInfoRsponsePacket>(PACKET_TYPE_SHORTCUT_ALL_GROUP_INFO);
        PacketRegistry.Add<SkillShortcutRegistRequestPacket, SkillShortcutRegistResponsePacket>(PACKET_TYPE_SKILL_SHORTCUT_REGIST);
        PacketRegistry.AddReply<SkillShortcutAllListResponsePacket>(PACKET_TYPE_SKILL_SHORTCUT_ALL_LIST);
    }
}

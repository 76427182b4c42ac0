using System.Runtime.CompilerServices;
using static PacketType;

static class ShortcutPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_SHORTCUT_GROUP_INFO, () => new ShortcutGroupInfoRequestPacket(), () => new ShortcutGroupInfoRsponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SHORTCUT_GROUP_UPDATE, () => new ShortcutGroupUpdateRequestPacket(), () => new ShortcutGroupUpdateRsponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SHORTCUT_ALL_GROUP_INFO, () => new ShortcutAllGroupInfoRequestPacket(), () => new ShortcutAllGroupInfoRsponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SKILL_SHORTCUT_REGIST, () => new SkillShortcutRegistRequestPacket(), () => new SkillShortcutRegistResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_SKILL_SHORTCUT_ALL_LIST, null, () => new SkillShortcutAllListResponsePacket());
    }
}

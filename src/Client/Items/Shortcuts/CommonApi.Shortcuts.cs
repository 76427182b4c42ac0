public partial class CommonApi
{
    /// <summary>Gets a saved shortcut bar set of a character.</summary>
    public static TaskHandle GetShortcutGroupInfoStart(Action<ShortcutGroupInfoRsponsePacket> dst, int charaNo, int groupNo) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new ShortcutGroupInfoRequestPacket(charaNo, groupNo),
            reply => reply.character_no == charaNo && reply.group_set_no == groupNo);

    public static TaskHandle GetShortcutAllGroupInfoStart(Action<ShortcutAllGroupInfoRsponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ShortcutAllGroupInfoRequestPacket());

    public static TaskHandle GetShortcutGroupUpdateStart(Action<ShortcutGroupUpdateRsponsePacket>? dst, PacketShortcut.GroupInfo group) =>
        NetManager.inst.ExchangePacket(dst, new ShortcutGroupUpdateRequestPacket(group));

    /// <summary>
    /// Limits the shortcut bar to the pages and slots that the account may use. The callback receives the resulting numbers. The player's
    /// settings are not changed, because an expired subscription may be renewed.
    /// </summary>
    public static TaskHandle UpdateShortcutPageMax(Action<int, int>? dst, Component parent) => GetShortcutPageMax((pages, slots) =>
    {
        var settings = SceneManager.inst.controlConfig;
        ShortCutManager.m_inst?.ShowAllowed(pages, slots);
        dst?.Invoke(Math.Min(settings.skillShortcutPage, pages), Math.Min(settings.shortcutSlotNum, slots));
    }, parent);
}

public partial class CommonApi
{
    /// <summary>A set of shortcuts of a character.</summary>
    public static TaskHandle GetShortcutGroupInfoStart(Action<ShortcutGroupInfoRsponsePacket> dst, int charaNo, int groupNo) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new ShortcutGroupInfoRequestPacket(charaNo, groupNo),
            reply => reply.character_no == charaNo && reply.group_set_no == groupNo);

    public static TaskHandle GetShortcutAllGroupInfoStart(Action<ShortcutAllGroupInfoRsponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ShortcutAllGroupInfoRequestPacket());

    public static TaskHandle GetShortcutGroupUpdateStart(Action<ShortcutGroupUpdateRsponsePacket>? dst, PacketShortcut.GroupInfo group) =>
        NetManager.inst.ExchangePacket(dst, new ShortcutGroupUpdateRequestPacket(group));

    /// <summary>Lowers the settings of the bar to what the account may have; calls back with pages and slots.</summary>
    public static TaskHandle UpdateShortcutPageMax(Action<int, int>? dst, Component parent) => GetShortcutPageMax((pages, slots) =>
    {
        var settings = SceneManager.inst.controlConfig;
        settings.skillShortcutPage = Math.Min(settings.skillShortcutPage, pages);
        settings.emotionShortcutPage = Math.Min(settings.emotionShortcutPage, pages);
        settings.shortcutSlotNum = Math.Min(settings.shortcutSlotNum, slots);
        settings.Save();
        if (ShortCutManager.m_inst is { } bar)
        {
            bar.NormalShortCutPageMax = settings.skillShortcutPage;
            bar.EmoShortCutPageMax = settings.emotionShortcutPage;
            bar.slotNum = settings.shortcutSlotNum;
        }
        dst?.Invoke(settings.skillShortcutPage, settings.shortcutSlotNum);
    }, parent);
}

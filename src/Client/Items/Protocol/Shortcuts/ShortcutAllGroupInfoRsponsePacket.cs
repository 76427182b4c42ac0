public sealed class ShortcutAllGroupInfoRequestPacket : EmptyRequestPacket;

/// <summary>All saved shortcut bar sets of the player's own character.</summary>
public sealed class ShortcutAllGroupInfoRsponsePacket : ResponsePacket
{
    public PacketShortcut.GroupInfo[]? groupS = [];

    public override void Body(Codec c) => c.List32(ref groupS, (c, ref set) => set.Body(c));
}

public sealed class ShortcutAllGroupInfoRequestPacket : EmptyRequestPacket;

/// <summary>Every set that the own character has stored.</summary>
public sealed class ShortcutAllGroupInfoRsponsePacket : ResponsePacket
{
    public PacketShortcut.GroupInfo[]? groupS = [];

    public override void Body(Codec c) => c.List32(ref groupS, (c, ref set) => set.Body(c));
}

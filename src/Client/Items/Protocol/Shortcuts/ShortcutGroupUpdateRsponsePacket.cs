/// <summary>Stores a set of shortcuts.</summary>
public sealed class ShortcutGroupUpdateRequestPacket(PacketShortcut.GroupInfo info) : RequestPacket
{
    public PacketShortcut.GroupInfo info = info;

    public override void Body(Codec c) => info.Body(c);
}

public sealed class ShortcutGroupUpdateRsponsePacket : ResultResponsePacket;

/// <summary>Saves a set of the player's shortcut bar.</summary>
public sealed class ShortcutGroupUpdateRequestPacket(PacketShortcut.GroupInfo info) : RequestPacket
{
    public PacketShortcut.GroupInfo info = info;

    public override void Body(Codec c) => info.Body(c);
}

public sealed class ShortcutGroupUpdateRsponsePacket : ResultResponsePacket;

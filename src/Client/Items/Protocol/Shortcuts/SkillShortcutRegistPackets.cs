/// <summary>Sends the contents of the player's shortcut bar to the other players in a room. Nothing waits for the response.</summary>
public sealed class SkillShortcutRegistRequestPacket : RequestPacket
{
    public ShortcutData[]? shortcutArray = [];

    public struct ShortcutData
    {
        public ShortcutKind type;
        public long skillNo;
    }

    public override void Body(Codec c) => c.List32(ref shortcutArray, (c, ref slot) =>
    {
        c.I32(ref slot.type);
        c.I64(ref slot.skillNo);
    });
}

public sealed class SkillShortcutRegistResponsePacket : ResultResponsePacket;

/// <summary>Contents of the shortcut bars of all players in a room.</summary>
public sealed class SkillShortcutAllListResponsePacket : ResponsePacket
{
    public int packetVersionNo;
    public ShortcutData[]? shortcutArray = [];

    public struct ShortcutData
    {
        public int characterNo;
        public ShortcutKind type;
        public long skillNo;
    }

    public override void Body(Codec c)
    {
        c.I32(ref packetVersionNo);
        c.List32(ref shortcutArray, (c, ref slot) =>
        {
            c.I32(ref slot.characterNo);
            c.I32(ref slot.type);
            c.I64(ref slot.skillNo);
        });
    }
}

/// <summary>Tells the others of a room what lies on the own bar. Nobody waits for the answer.</summary>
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

/// <summary>What lies on the bars of all players of a room.</summary>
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

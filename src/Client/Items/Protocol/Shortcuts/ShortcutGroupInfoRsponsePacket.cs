/// <summary>Requests a saved shortcut bar set of a character.</summary>
public sealed class ShortcutGroupInfoRequestPacket(int character_no, int group_set_no) : RequestPacket
{
    public int character_no = character_no;
    public int group_set_no = group_set_no;

    public override void Body(Codec c)
    {
        c.I32(ref character_no);
        c.I32(ref group_set_no);
    }
}

/// <summary>The requested shortcut bar set. Any result except 16 means that no such set is saved.</summary>
public sealed class ShortcutGroupInfoRsponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int character_no;
    public int group_set_no;
    public PacketShortcut.GroupInfo info;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref character_no);
        c.I32(ref group_set_no);
        info.Body(c);
    }
}

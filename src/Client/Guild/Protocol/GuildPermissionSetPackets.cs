public sealed class GuildPermissionSetRequest(int charactor_no, bool scout_permission, bool garage_permission) : RequestPacket
{
    public int charactor_no = charactor_no;
    public bool scout_permission = scout_permission;
    public bool garage_permission = garage_permission;

    public GuildPermissionSetRequest() : this(0, false, false)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_PERMISSION_SET_KBN;

    public override void Body(Codec c)
    {
        c.I32(ref charactor_no);
        c.Bool(ref scout_permission);
        c.Bool(ref garage_permission);
    }
}

public sealed class GuildPermissionSetRespons : ResultResponsePacket;

public sealed class GuildInviteAskRequest(int target_no, string? message) : RequestPacket
{
    public int target_no = target_no;
    public string? message = message;

    public GuildInviteAskRequest() : this(0, "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_INVITE_ASK;

    public override void Body(Codec c)
    {
        c.I32(ref target_no);
        c.Str16(ref message);
    }
}

public sealed class GuildInviteAskResponsePacket : ResultResponsePacket;

public sealed class GuildMessageDeleteRequest(int message_no) : RequestPacket
{
    public int message_no = message_no;

    public GuildMessageDeleteRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_MESSAGE_DELETE;

    public override void Body(Codec c) => c.I16(ref message_no);
}

public sealed class GuildMessageDeleteResponse : ResultResponsePacket;

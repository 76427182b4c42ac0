public sealed class GuildChangeMasterAskRequest(int char_no) : RequestPacket
{
    public int char_no = char_no;

    public GuildChangeMasterAskRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_CHENGE_MASTER_ASK;

    public override void Body(Codec c) => c.I32(ref char_no);
}

public sealed class GuildChangeMasterAskResponse : ResultResponsePacket;

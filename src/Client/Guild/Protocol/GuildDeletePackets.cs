/// <summary>Ends the own guild; its number is 0.</summary>
public sealed class GuildDeleteRequest(int guild_no) : RequestPacket
{
    public int guild_no = guild_no;

    public GuildDeleteRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_DELETE_KBN;

    public override void Body(Codec c) => c.I32(ref guild_no);
}

public sealed class GuildDeleteRespons : ResultResponsePacket;

/// <summary>Accepts (1) or declines to become the master.</summary>
public sealed class GuildChangeMasterAnsRequest(int ans) : RequestPacket
{
    public int ans = ans;

    public GuildChangeMasterAnsRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_CHENGE_MASTER_ANS;

    public override void Body(Codec c) => c.I32(ref ans);
}

public sealed class GuildChangeMasterAnsResponse : ResultResponsePacket;

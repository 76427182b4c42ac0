/// <summary>Expels a guild from an alliance.</summary>
public sealed class SiegeAllianceForceReleaseRequest(int guild_no, int alli_no) : RequestPacket
{
    public int guild_no = guild_no;
    public int alli_no = alli_no;

    public SiegeAllianceForceReleaseRequest() : this(0, 0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_SIEGE_ALLIANCE_FORCE_RELEASE;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.I32(ref alli_no);
    }
}

public sealed class SiegeAllianceForceReleaseResponse : ResultResponsePacket;

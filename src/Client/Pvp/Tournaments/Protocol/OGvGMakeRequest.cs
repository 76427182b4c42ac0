/// <summary>Enters the own guild for a tournament.</summary>
public sealed class OGvGMakeRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public OGvGMakeRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_OFFICIAL_GVG_ENTRY;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

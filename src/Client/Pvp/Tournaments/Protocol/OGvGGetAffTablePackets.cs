public sealed class OGvGGetAffTableRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public OGvGGetAffTableRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_OFFICIAL_GVG_AFF_TABLE;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OGvGGetAffTableResponse : ResponsePacket
{
    public OGvGGetAffTableData info;

    public override void Body(Codec c) => info.Body(c);
}

public sealed class CharaDelRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public CharaDelRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_CHRDEL;

    public override void Body(Codec c) => c.I32(ref playerNo);
}

/// <summary>Travels to a destination of the transporter, perhaps by an item of the bag.</summary>
public sealed class MainTowerTransportRequest(int transport_id, long item_uid = MainTowerTransportRequest.NoItem) : RequestPacket
{
    public const long NoItem = -1;

    public int transport_id = transport_id;
    public long item_uid = item_uid;

    public MainTowerTransportRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_MAINTOWER_TRANSPORT;

    public override void Body(Codec c)
    {
        c.I32(ref transport_id);
        if (c.More(item_uid != NoItem))
            c.I64(ref item_uid);
    }
}

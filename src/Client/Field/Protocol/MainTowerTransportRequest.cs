/// <summary>Travels to a destination of the wind ferry. An item from the bag can be used for the journey.</summary>
public sealed class MainTowerTransportRequest(int transport_id, long item_uid = MainTowerTransportRequest.NoItem) : RequestPacket
{
    public const long NoItem = -1;

    public int transport_id = transport_id;
    public long item_uid = item_uid;

    public override void Body(Codec c)
    {
        c.I32(ref transport_id);
        if (c.More(item_uid != NoItem))
            c.I64(ref item_uid);
        else
            item_uid = NoItem;
    }
}

/// <summary>Brings a deleted character back for an item.</summary>
public sealed class DeleteChrResurrectionRequest(int characterNo, long itemUid) : RequestPacket
{
    public int characterNo = characterNo;
    public long itemUid = itemUid;

    public DeleteChrResurrectionRequest() : this(0, 0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_DELETE_CHARACTER_RESURRECTION;

    public override void Body(Codec c)
    {
        c.I32(ref characterNo);
        c.I64(ref itemUid);
    }
}

public sealed class DeleteChrResurrectionResponse : ResultResponsePacket;

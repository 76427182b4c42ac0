/// <summary>Begins without waiting for more players.</summary>
public sealed class PvpForceStartRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public PvpForceStartRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_PVP_FORCE_START;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpForceStartResponsePacket : ResultResponsePacket;

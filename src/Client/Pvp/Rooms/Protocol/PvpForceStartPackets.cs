/// <summary>Starts the battle in a room without waiting for more players.</summary>
public sealed class PvpForceStartRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpForceStartResponsePacket : ResultResponsePacket;

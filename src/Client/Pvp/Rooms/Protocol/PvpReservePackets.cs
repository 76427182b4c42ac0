/// <summary>Asks for a place in a room.</summary>
public sealed class PvpReserveRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpReserveResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Other character of the same account that has a place in the room already.</summary>
    public int deplicateEntryCharacterNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More(deplicateEntryCharacterNo != 0))
            c.I32(ref deplicateEntryCharacterNo);
    }
}

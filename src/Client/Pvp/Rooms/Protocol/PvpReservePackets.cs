/// <summary>Reserves a place in a room for the player.</summary>
public sealed class PvpReserveRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpReserveResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>ID of another character of the same account that already has a reserved place in the room.</summary>
    public int deplicateEntryCharacterNo;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More(deplicateEntryCharacterNo != 0))
            c.I32(ref deplicateEntryCharacterNo);
    }
}

/// <summary>Asks about a room; 0 is the one in which the player is.</summary>
public sealed class PvpRoomDetailRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

public sealed class PvpRoomDetailResponsePacket : ResponsePacket
{
    /// <summary>None when there is no such room.</summary>
    public PvpRoomDetailInfo? info;

    public override void Body(Codec c)
    {
        var exists = info is not null;
        c.Bool(ref exists);
        if (!exists)
            return;
        var room = info ?? default;
        room.Body(c);
        info = room;
    }

    public override void Received()
    {
        if (info is { } room)
            info = room with { initTime = Clock.Real };
    }
}

/// <summary>
/// Requests the data of a room; 0 stands for the room that the player is in. If the password is correct, the player may also join or watch.
/// </summary>
public sealed class PvpRoomDetailRequest(long room_uid, string password = "") : RequestPacket
{
    public long room_uid = room_uid;
    public string? password = password;

    public override void Body(Codec c)
    {
        c.I64(ref room_uid);
        if (c.More(password is { Length: > 0 }))
            c.Str8(ref password);
    }
}

public sealed class PvpRoomDetailResponsePacket : ResponsePacket
{
    /// <summary>Data of the room; null if the room does not exist.</summary>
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

/// <summary>Asks about a room; 0 is the one in which the player is. Who names its password may take a place there, or look on.</summary>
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

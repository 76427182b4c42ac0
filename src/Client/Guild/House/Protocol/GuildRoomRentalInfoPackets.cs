/// <summary>Asks what the guild has rented.</summary>
public sealed class GuildRoomRentalInfoRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomRentalInfoResponsePacket : ResponsePacket
{
    public GuildRoomRentalInfo[]? info = [];

    /// <summary>How many places are open.</summary>
    public int open_count;

    public int enable_open_count;

    /// <summary>Those that can be bought next.</summary>
    public int[]? enable_open_section_id = [];

    public override void Body(Codec c)
    {
        c.List32(ref info, GuildRoomRentalInfo.Body);
        if (!c.More())
            return;
        c.I32(ref open_count);
        c.List32(ref enable_open_section_id, (c, ref id) => c.I32(ref id));
        enable_open_count = enable_open_section_id.Length;
    }
}

/// <summary>Asks how much stone and wood the guild has.</summary>
public sealed class GuildRoomMaterialInfoRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomMaterialInfoResponsePacket : ResponsePacket
{
    public GuildRoomMaterialInfo[]? info = [];

    public override void Body(Codec c) => c.List32(ref info, GuildRoomMaterialInfo.Body);
}

/// <summary>Requests the land that the guild has rented.</summary>
public sealed class GuildRoomRentalInfoRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomRentalInfoResponsePacket : ResponsePacket
{
    public GuildRoomRentalInfo[]? info = [];

    /// <summary>Number of rental slots that the guild has bought.</summary>
    public int open_count;

    public int enable_open_count;

    /// <summary>IDs of the rental slots that the guild can buy next.</summary>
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

/// <summary>Requests the guild's stock of stone and wood.</summary>
public sealed class GuildRoomMaterialInfoRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomMaterialInfoResponsePacket : ResponsePacket
{
    public GuildRoomMaterialInfo[]? info = [];

    public override void Body(Codec c) => c.List32(ref info, GuildRoomMaterialInfo.Body);
}

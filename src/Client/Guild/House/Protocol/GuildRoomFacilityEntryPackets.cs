/// <summary>Requests to enter land that the guild has rented.</summary>
public sealed class GuildRoomFacilityEntryRequestPacket(int facility_index, bool bFix) : RequestPacket
{
    /// <summary>Index of the guild's rental slot that holds the land.</summary>
    public int facility_index = facility_index;
    public bool bFix = bFix;

    public override void Body(Codec c)
    {
        c.I32(ref facility_index);
        c.Bool(ref bFix);
    }
}

public sealed class GuildRoomFacilityEntryResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>ID of the room that the client has to enter next.</summary>
    public long room_uid;
    public GuildRoomFacilityInfo[]? info = [];
    public GuildRoomSectionInfo section_info;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I64(ref room_uid);
        c.List32(ref info, GuildRoomFacilityInfo.Body);
        GuildRoomSectionInfo.Body(c, ref section_info);
    }
}

/// <summary>Requests the open rooms of one type.</summary>
public sealed class PvpListRequest(bool isInspection = false, int organizeType = 0, PvpRoomMode roomMode = default, PvRuleElement.TeamType teamType = default,
    int tournamentNo = 0, bool isCountMode = false, LeagueUtilBase.EntryRule entryRule1 = default, LeagueUtilBase.EntryRule entryRule2 = default) : RequestPacket
{
    public int serch_organize_type = organizeType;
    public PvpRoomMode serch_mode = roomMode;
    public int tournamentNo = tournamentNo;

    /// <summary>Whether to list rooms that the player can watch as a spectator.</summary>
    public bool is_inspection = isInspection;
    public PvRuleElement.TeamType search_teamType = teamType;
    public bool is_count_mode = isCountMode;
    public LeagueUtilBase.EntryRule leagueEntryRule1 = entryRule1;
    public LeagueUtilBase.EntryRule leagueEntryRule2 = entryRule2;

    public override void Body(Codec c)
    {
        c.U8(ref serch_organize_type);
        c.U8(ref serch_mode);
        c.I32(ref tournamentNo);
        c.Bool(ref is_inspection);
        c.U8(ref search_teamType);
        c.Bool(ref is_count_mode);
        c.I32(ref leagueEntryRule1);
        c.I32(ref leagueEntryRule2);
    }
}

public sealed class PvpListRoomResponsePacket : ResponsePacket
{
    /// <summary>ID of the room in which the player has reserved a place; 0 for none.</summary>
    public long reserve_map_uid;
    public PvpRoomInfo[]? infoS = [];

    /// <summary>
    /// IDs of the room (of any type) in which the player has a reserved place, and of its map. The player would lose this place by entering
    /// another room. 0 for none.
    /// </summary>
    public long place_uid;
    public int place_field_no;

    public override void Body(Codec c)
    {
        c.I64(ref reserve_map_uid);
        c.List16(ref infoS, Room);
        var hasMissions = true;
        c.Bool(ref hasMissions);
        if (hasMissions)
            c.Each(infoS, (c, ref room) => c.I32(ref room.mission_no));
        c.Each(infoS, (c, ref room) =>
        {
            c.U8(ref room.team_capacity);
            c.U8(ref room.team_amount);
        });
        c.Each(infoS, (c, ref room) => c.Bool(ref room.inspection_ok));
        c.Each(infoS, (c, ref room) =>
        {
            c.U8(ref room.teamType);
            c.Bool(ref room.find_ally);
        });
        c.Each(infoS, (c, ref room) => c.Str16(ref room.roomName));
        c.Each(infoS, (c, ref room) => c.I32(ref room.campaign_id));
        c.I64(ref place_uid);
        c.I32(ref place_field_no);
    }

    public override void Received()
    {
        foreach (ref var room in infoS.AsSpan())
        {
            room.rest_time_sec = room.duration_sec + room.waitTime_sec;
            room.initTime = Clock.Now;
        }
    }

    static void Room(Codec c, ref PvpRoomInfo room)
    {
        c.I64(ref room.room_uid);
        c.I32(ref room.display_no);
        c.I32(ref room.map_no);
        c.I32(ref room.maximum_join);
        c.I32(ref room.duration_sec);
        c.I32(ref room.waitTime_sec);
        c.Str16(ref room.comment);
        c.I32(ref room.current_join);
        c.Bool(ref room.has_password);
        c.I32(ref room.rule);
        c.I32(ref room.rule_option);
    }
}

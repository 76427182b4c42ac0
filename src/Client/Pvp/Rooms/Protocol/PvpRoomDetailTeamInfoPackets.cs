public sealed class PvpRoomDetailTeamInfoRequest(long room_uid) : RequestPacket
{
    public long room_uid = room_uid;

    public override void Body(Codec c) => c.I64(ref room_uid);
}

/// <summary>All teams in a room, with all their data.</summary>
public sealed class PvpRoomDetailTeamInfoResponsePacket : ResponsePacket
{
    public PvpRoomTeamInfo[]? teamInfoS = [];

    public override void Body(Codec c)
    {
        var hasRoom = true;
        c.Bool(ref hasRoom);
        if (hasRoom)
            c.List32(ref teamInfoS, (c, ref team) =>
            {
                c.U16(ref team.team_type);
                c.U16(ref team.all_kill_count);
                c.U16(ref team.all_dead_count);
                c.I32(ref team.leader_character_no);
                c.I32(ref team.guild_no);
                c.I32(ref team.score);
                c.I32(ref team.rankingScore);
                c.I32(ref team.subScore);
                c.Str16(ref team.teamName);
            });
    }
}

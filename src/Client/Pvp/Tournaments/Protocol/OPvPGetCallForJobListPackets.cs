/// <summary>
/// Requests the teams that are recruiting in a tournament and reads a short form of each.
/// </summary>
public sealed class OPvPGetCallForJobRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

/// <summary>Teams that are recruiting members.</summary>
public sealed class OPvPGetCallForJobListResponse : ResponsePacket
{
    public OfficialPvpTeamdata[]? infoS = [];

    /// <summary>
    /// Does not use OfficialPvpTeamdata.Body, because leader_no, both scores and rec_flg are absent
    /// from this message.
    /// </summary>
    public override void Body(Codec c) => c.List8(ref infoS, (c, ref team) =>
    {
        c.I32(ref team.team_no);
        c.Str8(ref team.team_name);
        c.Str8(ref team.leader_name);
        c.I32(ref team.member_num);
    });
}

/// <summary>
/// Requests the guild's number and scores in a tournament.
/// </summary>
public sealed class OGvGGetGuildRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

public sealed class OGvGGetGuildResponse : ResponsePacket
{
    public OfficialPvpTeamdata info;

    /// <summary>
    /// Does not call info.Body, because this message holds three of the eight fields.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref info.team_no);
        c.I32(ref info.score);
        c.I32(ref info.final_score);
    }
}

/// <summary>
/// Requests the next battle of one team and reads it as TournamentData.
/// </summary>
public sealed class OTPvPGetNextBattleInfoRequest(int tournamentNo, int teamNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;
    public int teamNo = teamNo;

    public override void Body(Codec c)
    {
        c.I32(ref tournamentNo);
        c.I32(ref teamNo);
    }
}

public sealed class OTPvPGetNextBattleInfoResponse : ResponsePacket
{
    public TournamentData info;

    /// <summary>
    /// Builds a new array on each access, so changing an element does not change info.
    /// </summary>
    public int[] teamNos => [info.team1, info.team2, info.team3, info.team4];

    public override void Body(Codec c) => info.Body(c);
}

/// <summary>
/// Requests a tournament's upcoming battles without naming a team, and reads them into a list.
/// </summary>
public sealed class OTPvPGetNextBattleInfoRequestTeamOutside(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

/// <summary>Upcoming battles of a tournament, for players who do not belong to a team.</summary>
public sealed class OTPvPGetBattleInfoListResponse : ResponsePacket
{
    public BattleInfo[]? infoS = [];

    /// <summary>
    /// Matches TournamentFullListResponse.BattleInfo except that it lacks team1 and team2.
    /// </summary>
    public struct BattleInfo
    {
        public int combination_no, round_no;
        public bool room_create_flg;
        public long start_date, finish_date;
    }

    /// <summary>
    /// The battle lists go through List32 but the lists of teams and members through List8, so the
    /// calls are not interchangeable.
    /// </summary>
    public override void Body(Codec c) => c.List32(ref infoS, (c, ref battle) =>
    {
        c.I32(ref battle.combination_no);
        c.I32(ref battle.round_no);
        c.Bool(ref battle.room_create_flg);
        c.I64(ref battle.start_date);
        c.I64(ref battle.finish_date);
    });
}

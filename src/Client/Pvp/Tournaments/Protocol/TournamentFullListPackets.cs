/// <summary>
/// Requests a whole tournament in one message: its battles, its teams and the number of the
/// champion. Battles and champion refer to teams by number, and teamInfoS supplies the matching
/// names.
/// </summary>
public sealed class TournamentFullListRequest(int tournamentNo) : RequestPacket
{
    public int tournamentNo = tournamentNo;

    public override void Body(Codec c) => c.I32(ref tournamentNo);
}

/// <summary>All battles and teams of a tournament.</summary>
public sealed class TournamentFullListResponse : ResponsePacket
{
    public BattleInfo[]? battleInfoS = [];
    public TeamInfo[]? teamInfoS = [];
    public int champion_team_no;

    public struct BattleInfo
    {
        public int combination_no, round_no;
        public int team1, team2;
        public bool room_create_flg;
        public long start_date, finish_date;
    }

    public struct TeamInfo
    {
        public int team_no;
        public string? team_name;
    }

    public override void Body(Codec c)
    {
        // The battles come before the teams, so names can be looked up only after both lists have
        // been read.
        c.List32(ref battleInfoS, (c, ref battle) =>
        {
            c.I32(ref battle.combination_no);
            c.I32(ref battle.round_no);
            c.I32(ref battle.team1);
            c.I32(ref battle.team2);
            c.Bool(ref battle.room_create_flg);
            c.I64(ref battle.start_date);
            c.I64(ref battle.finish_date);
        });
        c.List32(ref teamInfoS, (c, ref team) =>
        {
            c.I32(ref team.team_no);
            // Team names use Str16 here but Str8 in OfficialPvpTeamdata, so the two readers cannot
            // be shared.
            c.Str16(ref team.team_name);
        });
        c.I32(ref champion_team_no);
    }
}

/// <summary>Next battle of a team in a tournament.</summary>
public struct TournamentData
{
    public int round_no, team1, team2, team3, team4;
    public long start, finish;

    internal void Body(Codec c)
    {
        c.I32(ref round_no);
        c.I32(ref team1);
        c.I32(ref team2);
        c.I32(ref team3);
        c.I32(ref team4);
        c.I64(ref start);
        c.I64(ref finish);
    }
}

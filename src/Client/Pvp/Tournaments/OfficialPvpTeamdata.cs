/// <summary>A team in a tournament. In guild tournaments, each team is a guild.</summary>
public struct OfficialPvpTeamdata
{
    public int team_no;
    public string? team_name;
    public int leader_no;
    public string? leader_name;
    public int score, final_score, member_num, rec_flg;

    internal void Body(Codec c)
    {
        c.I32(ref team_no);
        c.Str8(ref team_name);
        c.I32(ref leader_no);
        c.Str8(ref leader_name);
        c.I32(ref score);
        c.I32(ref final_score);
        c.I32(ref member_num);
        c.I32(ref rec_flg);
    }
}

/// <summary>A character in a room. An entry without a team is a free place.</summary>
public struct PvpRoomPalyerInfo
{
    public int character_no;
    public GameConstants.TeamType team_type;
    public int base_lv;
    public int feature_no;
    public string? name;
    public int all_kill_count, all_dead_count;
    public int score, rankingScore;
    public PvpRoomPalyerInfoLeagueExtention leagueExtention;
}

/// <summary>A side of a room.</summary>
public struct PvpRoomTeamInfo()
{
    public GameConstants.TeamType team_type;
    public int all_kill_count, all_dead_count;
    public int score, rankingScore = -1, subScore;
    public int leader_character_no;
    public int guild_no;
    public string? teamName = "";
}

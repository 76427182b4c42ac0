/// <summary>A player, team or guild in a ranking.</summary>
public struct PvpTotalRanking()
{
    public int character_no, job_no, level;
    public int pvp_point;
    public string? name;
    /// <summary>
    /// Starts at -1, but a `default` value skips this initializer and holds 0.
    /// </summary>
    public int rankingRank = -1;
    public bool league_response;
    public int league_rank, league_RankingRank;
    public int killdeath_point;
    public long sub_score;
    public int sort_index;

    /// <summary>
    /// Integer division drops the last four digits: 123456 gives 12.
    /// </summary>
    public readonly long short_sub_score => sub_score / 10000;
}

/// <summary>Points and ranking positions of a character in the league.</summary>
public sealed class LeagueStatusGetResponse : ResponsePacket
{
    public int stamina;
    public TimeSpan staminaRecoverTime;
    public int month_point;
    public LeagueUtil.LeagueRank rank;
    public int week_point;
    public int[]? point_reward_receive;
    public int rank_point;

    /// <summary>Position in the ranking of all characters, and in the ranking of characters with the same job; below 1 for none.</summary>
    public int total_ranking_rank, feture_ranking_rank;
    public int ticket_use_count;
    public int feature_rank_point;
    public LeagueUtil.LeagueRank feature_rank_match_rank;

    public override void Body(Codec c)
    {
        c.I32(ref stamina);
        var seconds = (int)staminaRecoverTime.TotalSeconds;
        c.I32(ref seconds);
        staminaRecoverTime = TimeSpan.FromSeconds(seconds);
        c.I32(ref month_point);
        c.I32(ref rank);
        if (c.More())
            c.I32(ref week_point);
        if (c.More())
            c.List16(ref point_reward_receive, (c, ref point) => c.I32(ref point));
        if (c.More())
            c.I32(ref rank_point);
        if (c.More())
        {
            c.I32(ref total_ranking_rank);
            c.I32(ref feture_ranking_rank);
        }
        if (c.More())
            c.I32(ref ticket_use_count);
        if (c.More())
        {
            c.I32(ref feature_rank_point);
            c.I32(ref feature_rank_match_rank);
        }
    }
}

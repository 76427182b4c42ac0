/// <summary>Best and lowest ranked score of a skill battle.</summary>
public struct TechnicalBattleBestRankingInfo
{
    public int id;
    public GrownScore min, max;

    public readonly long min_score => min.score;
    public readonly long max_score => max.score;
}

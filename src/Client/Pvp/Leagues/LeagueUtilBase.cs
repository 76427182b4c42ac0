/// <summary>
/// Holds the entry rules, whose numeric values travel in packets, so their order matters.
/// </summary>
public class LeagueUtilBase
{
    public enum EntryRule
    {
        Invalid,
        FreeDeathMatch,
        TeamDeathMatch,
        GuildDeathMatch,
        RankMatch,
        RankPracticeMatch,
        FeatureRankMatch,
        FeatureRankPracticeMatch,
    }
}

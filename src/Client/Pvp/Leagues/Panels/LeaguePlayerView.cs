/// <summary>Shows a league player and their results.</summary>
public class LeaguePlayerView : Component
{
    [field: Bound] public Text playerName { get; } = null!;
    [field: Bound] public Text job { get; } = null!;
    [field: Bound] public Image rankIcon { get; } = null!;
    [field: Bound] public Text rank { get; } = null!;
    [field: Bound] public Text totalResult { get; } = null!;
    /// <summary>
    /// Receives the tally of the season, not of a week.
    /// </summary>
    [field: Bound] public Text thisWeekResult { get; } = null!;

    /// <summary>
    /// Sets all six elements anew, so a repeated call replaces the previous player.
    /// LeagueResultView calls it first and then fills its own elements.
    /// </summary>
    public void Show(PvpRoomPalyerInfo player, LeagueStanding standing)
    {
        // A missing name becomes an empty text, and escaping keeps characters in a name from being
        // read as markup.
        playerName.Value = Markup.Escape(player.name ?? "");
        job.Value = LeagueStanding.JobText(player);
        LeagueUtil.SetRankSprite(rankIcon, standing.rank);
        rank.Value = standing.RankText;
        totalResult.Value = standing.TotalText;
        thisWeekResult.Value = standing.SeasonText;
    }
}

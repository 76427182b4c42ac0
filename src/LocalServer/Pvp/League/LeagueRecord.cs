namespace LocalServer;

public sealed partial class Character
{
    public LeagueRecord League = new();

    /// <summary>Result of a duel that the player has not been told yet; null if there is none.</summary>
    public LeagueResult? MissedDuel;
}

/// <summary>Result of a duel for a player who did not see its end.</summary>
/// <param name="Outcome">1 for a victory, -1 for a defeat, 0 for a draw.</param>
/// <param name="Opponent">Name of the opponent.</param>
/// <param name="Change">Points won, or lost if negative.</param>
/// <param name="Points">Points after the duel.</param>
public sealed record LeagueResult(int Outcome, string Opponent, int Change, int Points);

/// <summary>A character's points, victories and defeats in the league. A season lasts one week.</summary>
public sealed class LeagueRecord
{
    const int FirstPoints = 1000;

    public int Points = FirstPoints;

    /// <summary>ID of the season to which <see cref="Now"/> belongs; 0 before the first duel.</summary>
    public int Season;
    public LeagueFights Total, Now;

    /// <summary>
    /// ID of the previous season in which the character fought, and the points at its end. After the clock was wrong, it is the season that
    /// was current before the change.
    /// </summary>
    public int LastSeason, LastPoints;
    public LeagueFights Last;

    /// <summary>
    /// Starts the current season. Each new season halves the difference between the character's points and the starting points.
    /// </summary>
    public void Renew(int season)
    {
        if (season == Season)
            return;
        if (season == LastSeason)
        {
            // The clock was wrong and has been corrected, so the record of the former season becomes the current one again.
            (Season, LastSeason) = (LastSeason, Season);
            (Points, LastPoints) = (LastPoints, Points);
            (Now, Last) = (Last, Now);
            return;
        }
        if (Now.Count > 0 || season != Season + 1)
        {
            LastSeason = Season;
            LastPoints = Points;
            Last = Now;
        }
        for (var gone = Season; gone > 0 && gone < season && Points != FirstPoints; gone++)
            Points = FirstPoints + (Points - FirstPoints) / 2;
        Season = season;
        Now = default;
    }

    public void Add(int points, LeagueFights fight)
    {
        Points = Math.Max(Points + points, 0);
        Total += fight;
        Now += fight;
    }

    /// <summary>Number of duels in the given season, which is the current or the previous one.</summary>
    public int CountIn(int season) => season == Season ? Now.Count : season == LastSeason ? Last.Count : 0;
}

public record struct LeagueFights(int Won, int Lost, int Drawn)
{
    public readonly int Count => Won + Lost + Drawn;

    public static LeagueFights operator +(LeagueFights a, LeagueFights b) => new(a.Won + b.Won, a.Lost + b.Lost, a.Drawn + b.Drawn);
}

namespace LocalServer;

public sealed partial class Character
{
    public LeagueRecord League = new();

    /// <summary>The end of a duel of which it has not heard yet.</summary>
    public LeagueResult? MissedDuel;
}

/// <summary>How a duel went for somebody who did not see its end.</summary>
/// <param name="Outcome">1 if he has won, and -1 if he has lost.</param>
/// <param name="Opponent">With whom he fought.</param>
/// <param name="Change">What it did to his points.</param>
/// <param name="Points">How many he had after it.</param>
public sealed record LeagueResult(int Outcome, string Opponent, int Change, int Points);

/// <summary>What somebody has won and lost in the league. A season is a week.</summary>
public sealed class LeagueRecord
{
    const int FirstPoints = 1000;

    public int Points = FirstPoints;

    /// <summary>The season to which <see cref="Now"/> belongs; 0 before the first fight.</summary>
    public int Season;
    public LeagueFights Total, Now;

    /// <summary>The last season before in which he fought, or which a wrong clock made him leave, with the points that he had then.</summary>
    public int LastSeason, LastPoints;
    public LeagueFights Last;

    /// <summary>Begins the season that runs now. With each one, half of what he was better or worse than a beginner is forgotten.</summary>
    public void Renew(int season)
    {
        if (season == Season)
            return;
        if (season == LastSeason)
        {
            // The clock was wrong and is right again.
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

    /// <summary>How often he fought in this season or the last one.</summary>
    public int CountIn(int season) => season == Season ? Now.Count : season == LastSeason ? Last.Count : 0;
}

public record struct LeagueFights(int Won, int Lost, int Drawn)
{
    public readonly int Count => Won + Lost + Drawn;

    public static LeagueFights operator +(LeagueFights a, LeagueFights b) => new(a.Won + b.Won, a.Lost + b.Lost, a.Drawn + b.Drawn);
}

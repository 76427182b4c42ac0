namespace LocalServer;

public sealed partial class Character
{
    public LeagueRecord League = new();
}

/// <summary>What somebody has won and lost in the league. A season is a week.</summary>
public sealed class LeagueRecord
{
    const int FirstPoints = 1000;

    public int Points = FirstPoints;

    /// <summary>The season to which <see cref="Now"/> belongs; 0 before the first fight.</summary>
    public int Season;
    public LeagueFights Total, Now;

    /// <summary>The last season before in which he fought, with the points that he had at its end.</summary>
    public int LastSeason, LastPoints;
    public LeagueFights Last;

    /// <summary>Begins the season that runs now. With each one, half of what he was better or worse than a beginner is forgotten.</summary>
    public void Renew(int season)
    {
        if (season < Season)
            GoBack(season);
        if (season == Season)
            return;
        if (Now.Count > 0)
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

    // The clock was ahead. What was fought meanwhile belongs to this season, unless that one had begun before.
    void GoBack(int season)
    {
        if (season == LastSeason)
        {
            Points = LastPoints;
            Now = Last;
            LastSeason = LastPoints = 0;
            Last = default;
        }
        Season = season;
    }

    public void Add(int points, LeagueFights fight)
    {
        Points = Math.Max(Points + points, 0);
        Total += fight;
        Now += fight;
    }

    /// <summary>How often he fought in the last season that is over.</summary>
    public int CountBefore(int season) => Season < season ? Now.Count : Last.Count;
}

public record struct LeagueFights(int Won, int Lost, int Drawn)
{
    public readonly int Count => Won + Lost + Drawn;

    public static LeagueFights operator +(LeagueFights a, LeagueFights b) => new(a.Won + b.Won, a.Lost + b.Lost, a.Drawn + b.Drawn);
}

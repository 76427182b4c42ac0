namespace LocalServer;

/// <summary>A week, season or event for which a leaderboard counts. Later periods have higher IDs.</summary>
/// <param name="No">ID of the period; during a pause, that of the next period.</param>
/// <param name="IsPause">Whether this is a pause, in which no scores count.</param>
public readonly record struct BoardPeriod(int No, bool IsPause = false)
{
    public static implicit operator BoardPeriod(int no) => new(no);

    /// <summary>Returns the pause before the given period; for null, the pause after the very last period.</summary>
    public static BoardPeriod PauseBefore(int? next) => new(next ?? int.MaxValue, IsPause: true);
}

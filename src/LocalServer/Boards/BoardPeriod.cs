namespace LocalServer;

/// <summary>A week, season or event for which a board counts. The numbers of periods grow with time.</summary>
/// <param name="No">Number of the period; in a pause, of the next one.</param>
/// <param name="IsPause">Whether this is a pause, in which nothing counts.</param>
public readonly record struct BoardPeriod(int No, bool IsPause = false)
{
    public static implicit operator BoardPeriod(int no) => new(no);

    /// <summary>The pause before the given period; without one, the pause after the last of all periods.</summary>
    public static BoardPeriod PauseBefore(int? next) => new(next ?? int.MaxValue, IsPause: true);
}

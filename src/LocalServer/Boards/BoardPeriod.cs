namespace LocalServer;

/// <summary>The week, season or event for which a board counts. Their numbers grow with time.</summary>
/// <param name="No">Its number; in a pause, that of the next one.</param>
/// <param name="IsPause">Nothing counts now.</param>
public readonly record struct BoardPeriod(int No, bool IsPause = false)
{
    public static implicit operator BoardPeriod(int no) => new(no);

    /// <summary>The pause before another one; after the last of all there is none.</summary>
    public static BoardPeriod PauseBefore(int? next) => new(next ?? int.MaxValue, IsPause: true);
}

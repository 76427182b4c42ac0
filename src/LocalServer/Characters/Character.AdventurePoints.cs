namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Adventure points (DP) at <see cref="DpTime"/>; null for the most that it can have.</summary>
    public int? Dp;

    public DateTimeOffset DpTime;
}

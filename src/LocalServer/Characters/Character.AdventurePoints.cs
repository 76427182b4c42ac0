namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Adventure points (DP) at the time <see cref="DpTime"/>; null means the maximum.</summary>
    public int? Dp;

    public DateTimeOffset DpTime;
}

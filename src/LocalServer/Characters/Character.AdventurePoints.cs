namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The DP that it had at <see cref="DpTime"/>; none for as many as there can be.</summary>
    public int? Dp;

    public DateTimeOffset DpTime;
}

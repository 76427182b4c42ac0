namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Where somebody is for it just now.</summary>
    public Dictionary<int, IdleRun> IdleRuns = [];
}

public sealed class IdleRun
{
    public DateTimeOffset End;

    /// <summary>Whether the player has heard of the return.</summary>
    public bool IsTold;
}

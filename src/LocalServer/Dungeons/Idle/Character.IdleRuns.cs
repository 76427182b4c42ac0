namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Idle runs that the character is on at the moment, by dungeon.</summary>
    public Dictionary<int, IdleRun> IdleRuns = [];
}

public sealed class IdleRun
{
    public DateTimeOffset End;

    /// <summary>Whether the player has been told that the run is over.</summary>
    public bool IsTold;
}

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Dungeon runs that currently go on without the player (idle runs), by dungeon ID.</summary>
    public Dictionary<int, IdleRun> IdleRuns = [];
}

public sealed class IdleRun
{
    public DateTimeOffset End;

    /// <summary>Whether the player has been told that the idle run is over.</summary>
    public bool IsTold;
}

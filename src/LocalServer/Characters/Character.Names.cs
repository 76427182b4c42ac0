namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Previous name changes of the character, the latest last.</summary>
    public List<NameChange> Names = [];

    /// <summary>
    /// Whether the character's name is only provisional. The player has to choose a new one before entering the game again.
    /// </summary>
    public bool NeedsName;
}

public sealed record NameChange(DateTimeOffset Time, string Before, string After);

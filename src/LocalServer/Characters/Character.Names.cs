namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Changes of the character's name, the latest last.</summary>
    public List<NameChange> Names = [];

    /// <summary>The character's name is only provisional: the player has to choose one before it can enter again.</summary>
    public bool NeedsName;
}

public sealed record NameChange(DateTimeOffset Time, string Before, string After);

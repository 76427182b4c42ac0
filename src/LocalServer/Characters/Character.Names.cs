namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Its changes of name, the latest last.</summary>
    public List<NameChange> Names = [];
}

public sealed record NameChange(DateTimeOffset Time, string Before, string After);

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether the character has got the lid, the prize for its first victory in all against all.</summary>
    public bool HasPotLid;
}

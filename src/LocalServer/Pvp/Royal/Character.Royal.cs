namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether the character has received the pot lid, the prize for its first victory in a battle royale.</summary>
    public bool HasPotLid;
}

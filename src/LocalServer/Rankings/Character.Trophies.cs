namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of the titles that the character has earned in rankings.</summary>
    public HashSet<int> Trophies = [];

    /// <summary>ID of the title shown above the character's head; 0 for none.</summary>
    public int Trophy;
}

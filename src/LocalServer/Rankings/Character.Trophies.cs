namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Titles that the character has earned in rankings.</summary>
    public HashSet<int> Trophies = [];

    /// <summary>Title shown above the character's head; 0 for none.</summary>
    public int Trophy;
}

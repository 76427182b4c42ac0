namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The titles that it has earned in rankings.</summary>
    public HashSet<int> Trophies = [];

    /// <summary>The one that is written above its head; 0 for none.</summary>
    public int Trophy;
}

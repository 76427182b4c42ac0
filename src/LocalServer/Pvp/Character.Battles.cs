namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The day of its last battle for points, and how often it met whom on it, in cups and elsewhere.</summary>
    public DateOnly LastBattle;
    public Dictionary<int, int> Met = [], MetInCups = [];
}

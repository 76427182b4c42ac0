namespace LocalServer;

public sealed partial class Character
{
    /// <summary>
    /// Day of the character's last battle for points, and how often it met each opponent on that day, in cups and in other battles.
    /// </summary>
    public DateOnly LastBattle;
    public Dictionary<int, int> Met = [], MetInCups = [];
}

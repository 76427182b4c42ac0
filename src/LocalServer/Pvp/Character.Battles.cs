namespace LocalServer;

public sealed partial class Character
{
    /// <summary>
    /// Day of the character's last battle for points, and how often it met each opponent on that day. Tournaments and other battles are
    /// counted separately.
    /// </summary>
    public DateOnly LastBattle;
    public Dictionary<int, int> Met = [], MetInCups = [];
}

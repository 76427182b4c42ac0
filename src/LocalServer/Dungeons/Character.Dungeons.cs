namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Dungeons that the character has cleared, each with its best time in milliseconds.</summary>
    public Dictionary<int, int> DungeonTimes = [];
}

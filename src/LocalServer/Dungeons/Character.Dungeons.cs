namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The dungeons that it has cleared, with its best time in thousandths of a second.</summary>
    public Dictionary<int, int> DungeonTimes = [];
}

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Dungeons that the character has cleared, with its best time in thousandths of a second.</summary>
    public Dictionary<int, int> DungeonTimes = [];
}

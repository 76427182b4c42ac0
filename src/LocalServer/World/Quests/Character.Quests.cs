namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The quests that it has accepted, and how many of each target it has defeated.</summary>
    public Dictionary<int, int[]> Quests = [];

    /// <summary>The quests that it has done, and on which day last.</summary>
    public Dictionary<int, DateOnly> DoneQuests = [];
}

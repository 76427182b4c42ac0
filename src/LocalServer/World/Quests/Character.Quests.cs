namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Accepted quests by ID, with the number of defeated monsters of each kind that the quest requires.</summary>
    public Dictionary<int, int[]> Quests = [];

    /// <summary>Completed quests by ID, each with the day on which it was last completed.</summary>
    public Dictionary<int, DateOnly> DoneQuests = [];
}

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Quests that the character has taken on, with the number of defeated targets of each kind.</summary>
    public Dictionary<int, int[]> Quests = [];

    /// <summary>Quests that the character has done, with the last day of each.</summary>
    public Dictionary<int, DateOnly> DoneQuests = [];
}

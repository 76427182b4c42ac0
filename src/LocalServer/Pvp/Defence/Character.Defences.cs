namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Best score in each defence battle, by ID.</summary>
    public Dictionary<int, int> DefenceScores = [];
}

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Best score in each defence.</summary>
    public Dictionary<int, int> DefenceScores = [];
}

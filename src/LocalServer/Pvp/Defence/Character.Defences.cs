namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Its best score in each defence.</summary>
    public Dictionary<int, int> DefenceScores = [];
}

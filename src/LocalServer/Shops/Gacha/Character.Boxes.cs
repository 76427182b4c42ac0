namespace LocalServer;

/// <summary>Out of which box somebody draws, and how many of each prize he has taken.</summary>
public sealed class BoxRecord
{
    public int Box;
    public Dictionary<int, int> Taken = [];
}

public sealed partial class Character
{
    /// <summary>By the number of the draw.</summary>
    public Dictionary<int, BoxRecord> Boxes = [];
}

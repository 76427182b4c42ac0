namespace LocalServer;

/// <summary>The box from which a character draws, and the number of each prize that it has taken out.</summary>
public sealed class BoxRecord
{
    public int Box;
    public Dictionary<int, int> Taken = [];
}

public sealed partial class Character
{
    /// <summary>Boxes by the number of their draw.</summary>
    public Dictionary<int, BoxRecord> Boxes = [];
}

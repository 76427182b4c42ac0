namespace LocalServer;

/// <summary>The box from which a character draws, and how many pieces of each prize it has already drawn.</summary>
public sealed class BoxRecord
{
    public int Box;
    public Dictionary<int, int> Taken = [];
}

public sealed partial class Character
{
    /// <summary>The character's boxes, by the ID of the prize draw.</summary>
    public Dictionary<int, BoxRecord> Boxes = [];
}

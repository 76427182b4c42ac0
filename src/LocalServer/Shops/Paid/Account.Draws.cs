namespace LocalServer;

/// <summary>How often an account made a draw, and what it took out of a box.</summary>
public sealed class DrawRecord
{
    public int Times, TimesToday;
    public DateOnly Day;
    public List<int> Taken = [];
}

public sealed partial class Account
{
    public Dictionary<int, DrawRecord> Draws = [];

    /// <summary>When it first saw the offers for beginners. They last a week.</summary>
    public DateOnly BeganShopping;
}

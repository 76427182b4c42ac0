namespace LocalServer;

/// <summary>How often an account has used a prize draw, and which prizes it has already drawn from a box.</summary>
public sealed class DrawRecord
{
    public int Times, TimesToday;
    public DateOnly Day;
    public List<int> Taken = [];
}

public sealed partial class Account
{
    public Dictionary<int, DrawRecord> Draws = [];

    /// <summary>Day on which the account first saw the offers for beginners, which last a week.</summary>
    public DateOnly BeganShopping;
}

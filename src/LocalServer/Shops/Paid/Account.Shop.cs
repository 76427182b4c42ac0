namespace LocalServer;

public sealed partial class Account
{
    /// <summary>The month, as its first day, in which it bought what is counted.</summary>
    public DateOnly ShopMonth;

    /// <summary>How often it bought each product this month.</summary>
    public Dictionary<int, int> Purchases = [];

    /// <summary>What it bought for the time before anybody plays, and has not used: products, and how many of each.</summary>
    public Dictionary<int, int> Passes = [];

    /// <summary>The season whose goods its player has been told of.</summary>
    public int SeenSeason;

    /// <summary>Places for characters beyond those that everybody has.</summary>
    public int MorePlaces;
}

namespace LocalServer;

public sealed partial class Account
{
    /// <summary>First day of the month to which <see cref="Purchases"/> belongs.</summary>
    public DateOnly ShopMonth;

    /// <summary>Number of purchases of each product this month.</summary>
    public Dictionary<int, int> Purchases = [];

    /// <summary>Unused purchases that work before a character enters the game, such as places for characters, by product.</summary>
    public Dictionary<int, int> Passes = [];

    /// <summary>Season whose products have been announced to the player.</summary>
    public int SeenSeason;

    /// <summary>Places for characters in addition to those that every account has.</summary>
    public int MorePlaces;
}

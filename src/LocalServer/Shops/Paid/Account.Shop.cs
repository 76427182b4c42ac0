namespace LocalServer;

public sealed partial class Account
{
    /// <summary>First day of the month to which <see cref="Purchases"/> belongs.</summary>
    public DateOnly ShopMonth;

    /// <summary>Number of purchases of each product in the current month, by product ID.</summary>
    public Dictionary<int, int> Purchases = [];

    /// <summary>
    /// Purchases that were paid but not used yet, by product ID. They are used before a character enters the game, for example to add a
    /// character slot.
    /// </summary>
    public Dictionary<int, int> Passes = [];

    /// <summary>ID of the last season whose products were announced to the player.</summary>
    public int SeenSeason;

    /// <summary>Number of character slots that the account has bought.</summary>
    public int MorePlaces;
}

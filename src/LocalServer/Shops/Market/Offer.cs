namespace LocalServer;

/// <summary>
/// An item that is offered for coins. Until it is sold, the item itself is in the market's inventory, with all its improvements.
/// </summary>
public sealed class Offer : NumberedRecord
{
    /// <summary>State of an offer. An offer stays in the state "Sold" until the seller has collected the coins.</summary>
    public enum Fate { Open = 0, Sold = 1, Paid = 2, TakenBack = 3 }

    /// <summary>ID of the character that sells the item, and ID of its account. The account is 0 for offers of the town.</summary>
    public int Seller;
    public long Account;
    public int Buyer;

    /// <summary>Unique ID of the item, its item ID and its count.</summary>
    public long Uid;
    public int ItemNo, Count;

    public long Price;
    public DateTimeOffset Since, Until;
    public Fate State;
}

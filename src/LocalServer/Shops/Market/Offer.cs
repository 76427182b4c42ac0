namespace LocalServer;

/// <summary>An item that is offered for coins. The item itself lies in the market's store meanwhile, with all its improvements.</summary>
public sealed class Offer : NumberedRecord
{
    /// <summary>State of an offer. A sold one waits until the seller has fetched the coins.</summary>
    public enum Fate { Open = 0, Sold = 1, Paid = 2, TakenBack = 3 }

    /// <summary>Character that sells the item, and its account. The account is 0 for offers of the town.</summary>
    public int Seller;
    public long Account;
    public int Buyer;

    /// <summary>Unique number of the item, its kind and its count.</summary>
    public long Uid;
    public int ItemNo, Count;

    public long Price;
    public DateTimeOffset Since, Until;
    public Fate State;
}

namespace LocalServer;

/// <summary>Something that somebody wants coins for. The thing itself lies on the market meanwhile, as it is.</summary>
public sealed class Offer : NumberedRecord
{
    /// <summary>What became of it. A sold one waits until its seller has fetched the coins.</summary>
    public enum Fate { Open = 0, Sold = 1, Paid = 2, TakenBack = 3 }

    /// <summary>The character, and whose it is; 0 for the people of the town.</summary>
    public int Seller;
    public long Account;
    public int Buyer;

    /// <summary>The thing's own number, and what it is.</summary>
    public long Uid;
    public int ItemNo, Count;

    public long Price;
    public DateTimeOffset Since, Until;
    public Fate State;
}

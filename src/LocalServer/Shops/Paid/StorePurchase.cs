namespace LocalServer;

/// <summary>Something that was paid. The store keeps it until the game has taken it over, and a course for as long as it runs.</summary>
public sealed class StorePurchase : NumberedRecord
{
    public long Account;
    public string Product = "";

    /// <summary>Who bought it, as the receipt says: a digest.</summary>
    public string Buyer = "";
    public DateTimeOffset BoughtAt;

    /// <summary>Whether the account has got what it paid for.</summary>
    public bool IsCredited;
}

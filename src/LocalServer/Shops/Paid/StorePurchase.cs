namespace LocalServer;

/// <summary>
/// A purchase that was paid. The store keeps it until the game has credited it; purchases of subscriptions are kept until the subscription
/// ends.
/// </summary>
public sealed class StorePurchase : NumberedRecord
{
    public long Account;
    public string Product = "";

    /// <summary>Buyer named in the receipt: a hash of the account's text ID.</summary>
    public string Buyer = "";
    public DateTimeOffset BoughtAt;

    /// <summary>Whether the account has received what was bought.</summary>
    public bool IsCredited;
}

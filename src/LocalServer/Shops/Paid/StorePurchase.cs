namespace LocalServer;

/// <summary>A purchase that was paid. The store keeps it until the game has credited it, or, for a plan, until the plan ends.</summary>
public sealed class StorePurchase : NumberedRecord
{
    public long Account;
    public string Product = "";

    /// <summary>Buyer named in the receipt: a digest of the account's id.</summary>
    public string Buyer = "";
    public DateTimeOffset BoughtAt;

    /// <summary>Whether the account has received the purchase.</summary>
    public bool IsCredited;
}

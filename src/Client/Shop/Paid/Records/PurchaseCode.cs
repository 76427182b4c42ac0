/// <summary>Result codes that are the same for products and prize draws.</summary>
public static class PurchaseCode
{
    public const string Ok = "10000";

    /// <summary>Result code that the client sets if the server did not respond.</summary>
    public const string Fail = "99999";
}

/// <summary>Result codes that products and draws share.</summary>
public static class PurchaseCode
{
    public const string Ok = "10000";

    /// <summary>Result that the client sets if there was no response.</summary>
    public const string Fail = "99999";
}

/// <summary>What purchases of all kinds answer alike.</summary>
public static class PurchaseCode
{
    public const string Ok = "10000";

    /// <summary>Written here when no answer came.</summary>
    public const string Fail = "99999";
}

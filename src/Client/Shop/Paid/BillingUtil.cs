using System.Collections;

/// <summary>Buys for money through a store. This edition has none, so there is never anything to pay or to restore.</summary>
public static partial class BillingUtil
{
    /// <summary>Whether purchases can be made.</summary>
    public static bool CanUseBilling() => false;

    public static bool ExistUnpaidReceipt() => false;

    /// <summary>Calls back with true: nothing stands in the way of play.</summary>
    public static IEnumerator InitBilling(Action<bool>? dst, Component owner)
    {
        dst?.Invoke(true);
        yield break;
    }

    public static IEnumerator RestoreBilling(Action<bool>? dst)
    {
        dst?.Invoke(true);
        yield break;
    }

    /// <summary>Calls back with the number of purchases that could not be delivered.</summary>
    public static IEnumerator RequestConsumeAllTask(Action<int>? dst_fail_count)
    {
        dst_fail_count?.Invoke(0);
        yield break;
    }

    public static void CloseBilling()
    {
    }

    public static TaskHandle? RequestBillingStart(string productId)
    {
        NotOpenYet.Tell($"buying '{productId}'");
        return null;
    }
}

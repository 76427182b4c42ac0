using System.Collections;

/// <summary>What the paid shop keeps on the device. It is not open yet, so it keeps nothing.</summary>
public static partial class PaidShopUtil
{
    public static void DeleteCache()
    {
    }

    public static void DeleteCacheAll()
    {
    }

    /// <summary>Calls back with whether the shop is closed for maintenance, and the error when nobody could tell.</summary>
    public static IEnumerator GetIsACShopMaintenance(Action<bool, string?> result)
    {
        result(true, null);
        yield break;
    }
}

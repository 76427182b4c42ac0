using System.Collections;
using System.Globalization;

// Delivers purchases that the player has paid in the app store.
public static partial class BillingUtil
{
    // Added to result codes of the web server to distinguish them from those of the app store.
    const int NotRegistered = 777_000_000;

    /// <summary>
    /// Delivers all purchases that are paid but not yet delivered. Calls back with the number of purchases for which this failed.
    /// </summary>
    public static IEnumerator RequestConsumeAllTask(Action<int>? dst_fail_count)
    {
        if (isConsumeTasking)
            yield break;
        isConsumeTasking = true;
        var failed = 0;
        try
        {
            while (CanUseBilling() && failed < android_purchaseS.Count)
            {
                var result = 0;
                yield return RequestConsumeTaskForGoogleplay(code => result = code, android_purchaseS[failed]);
                // Skips purchases that could not be delivered. Delivered ones have already been removed from the list.
                if (result != 0)
                    failed++;
            }
        }
        finally
        {
            isConsumeTasking = false;
        }
        dst_fail_count?.Invoke(failed);
    }

    /// <summary>
    /// Delivers a purchase: the web server credits it, then the app store closes it. Calls back with 0 if both worked. Otherwise the app
    /// store keeps the purchase, so that it can be delivered later.
    /// </summary>
    public static IEnumerator RequestConsumeTaskForGoogleplay(Action<int> dst, PurchaseObject purchase)
    {
        string? answer = null;
        yield return AndroidBillingUtilProttype.purchase_register_googleplay_in_app_billingTask(code => answer = code, purchase, host);
        var result = 0;
        if (!PaymentCodeGooglePlay.IsPermitConsumeCode(answer))
            result = NotRegistered + (int.TryParse(answer, NumberStyles.Integer, CultureInfo.InvariantCulture, out var code) ? Math.Abs(code) : 1);
        else if (!purchase.isCourse)
            yield return AndroidBillingUtilProttype.consumeAsync(consumed => result = consumed, purchase);
        if (answer == PaymentCodeGooglePlay.SUCCESS && ServerInfo.currentServerInfo is not { isDevelopServer: true })
            yield return SendPaymentTrackForGoogleplay(purchase.productId);
        if (result == 0)
            android_purchaseS.Remove(purchase);
        dst(result);
    }

    static IEnumerator SendPaymentTrackForGoogleplay(string productId)
    {
        if (AndroidBillingUtilProttype.GetProductInfoByList(productId) is null)
            yield return AndroidBillingUtilProttype.getProductInfo(productId);
        if (AndroidBillingUtilProttype.GetProductInfoByList(productId) is { } product)
            Services.appsFlyerService.SendPurchase(product.itemPrice, product.itemName, product.productId, product.itemPriceCurrency);
    }
}

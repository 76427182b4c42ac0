using System.Collections;
using Morvik.Context;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Sells products for real money. The player pays in the app store, the web server credits the receipt, and only then the app store closes
/// the purchase. Purchases that were interrupted are therefore delivered when billing is started the next time.
/// </summary>
public static partial class BillingUtil
{
    // Seconds for which the server keeps the connection alive while the player is in the app store instead of the game.
    const int SessionTimeOut = 300;

    const int MostCourseRequests = 3;
    const double CourseRequestWait = 3;

    static readonly List<PurchaseObject> android_purchaseS = [];
    static Component? parentObject;
    static bool isPurchaseTasking, isConsumeTasking;

    static Component host => parentObject.Exists() ? parentObject : GameSystem.inst;

    // Receipts contain a hash of the account's ID instead of the ID itself.
    static string payload => AccountInfo.inst.unique_id is { Length: > 0 } id ? CommonUtilBase.GetMd5String(id) : "";

    /// <summary>Whether the device has an app store.</summary>
    public static bool CanUseBilling() => AndroidBillingUtilProttype.component is not null;

    /// <summary>Whether there are purchases that are paid but not yet delivered.</summary>
    public static bool ExistUnpaidReceipt() => CanUseBilling() && !isPurchaseTasking && !isConsumeTasking && android_purchaseS.Count > 0;

    /// <summary>Starts billing and looks for purchases that are not yet delivered. Calls back with whether this worked.</summary>
    public static IEnumerator InitBilling(Action<bool>? dst, Component owner)
    {
        parentObject = owner;
        CommonApi.SetServerSessionTimeOut(SessionTimeOut);
        if (!CanUseBilling())
        {
            dst?.Invoke(true);
            yield break;
        }
        PayingCourseInfo? courses = null;
        for (var tries = 0; courses is null && tries < MostCourseRequests; tries++)
        {
            var info = new PayingCourseInfo();
            yield return PayingCourseInfo.Request(info, owner);
            if (info.IsRequestError)
                yield return new RealSeconds(CourseRequestWait);
            else
                courses = info;
        }
        if (courses is null)
        {
            dst?.Invoke(false);
            yield break;
        }
        var result = 0;
        yield return AndroidBillingUtilProttype.startSetup(code => result = code, "");
        android_purchaseS.Clear();
        if (result == 0)
            yield return AndroidBillingUtilProttype.queryInventoryAsync((_, purchases) => android_purchaseS.AddRange(purchases.Where(purchase =>
                // Only purchases of this account are delivered. Those of other accounts stay in the app store until these accounts log in.
                // Subscriptions that are already active need no delivery.
                purchase.obfuscatedAccountId == payload
                && !(purchase.isCourse && courses.CourseTypeCodeList.Contains(GameConstants.GetProductIdKeyByProductId(purchase.productId))))));
        dst?.Invoke(result == 0);
    }

    /// <summary>Does nothing here, because this app store reports earlier purchases by itself. Other app stores have to be asked.</summary>
    public static IEnumerator RestoreBilling(Action<bool>? dst)
    {
        dst?.Invoke(true);
        yield break;
    }

    public static void CloseBilling()
    {
        parentObject = null;
        CommonApi.SetServerSessionTimeOut(0);
        android_purchaseS.Clear();
    }

    /// <summary>Does nothing here, because only other app stores report purchases at any time.</summary>
    public static void FireUpdateTransactions()
    {
    }

    /// <summary>Lets the player buy a product, given its ID in the app store.</summary>
    public static TaskHandle RequestBillingStart(string productId) => host.StartTask(RequestBillingTask(productId));

    /// <summary>Runs a complete purchase, from payment to delivery. Does nothing while another purchase is running.</summary>
    public static IEnumerator RequestBillingTask(string productId)
    {
        if (isPurchaseTasking || !CanUseBilling() || payload.Length == 0)
            yield break;
        isPurchaseTasking = true;
        try
        {
            PurchaseObject? purchase = null;
            yield return AndroidBillingUtilProttype.launchPurchaseFlow((_, paid) => purchase = paid, productId,
                GameConstants.GetItemTypeByProductIdForGoogleplay(productId), GameRandom.Range(0, int.MaxValue), payload);
            // Shows no message, because the app store itself has already explained why nothing was bought.
            if (purchase is null)
                yield break;
            android_purchaseS.Add(purchase);
            ZovPushService.Purchase();
            var result = 0;
            yield return RequestConsumeTaskForGoogleplay(code => result = code, purchase);
            if (result >= NotRegistered)
                // The player has already paid, so the message does not suggest to buy again.
                yield return ShowRequestBillingResultDialog(result == NotRegistered + 1 ? PaymentRequestResult.webServerError
                    : purchase.isCourse ? PaymentRequestResult.registSubscriptionError : PaymentRequestResult.registConsumableError, productId);
        }
        finally
        {
            isPurchaseTasking = false;
        }
    }

    // Messages about failed purchases.

    public enum PaymentRequestResult
    {
        success, failed, cancelled, unpaidReceiptExist, paymentNotAllowed, productInactive, registReceiptError, registSubscriptionError,
        registConsumableError, webServerError, connectionError, registeredReceipt, daysOver, unknown, none,
    }

    public static string GetPaymentResultTitle(PaymentRequestResult result) => result switch
    {
        PaymentRequestResult.success => GetStringTable(BillingUI5),
        PaymentRequestResult.failed or PaymentRequestResult.unpaidReceiptExist or PaymentRequestResult.paymentNotAllowed
            or PaymentRequestResult.productInactive => GetStringTable(BillingUI13),
        PaymentRequestResult.registReceiptError or PaymentRequestResult.registSubscriptionError or PaymentRequestResult.registConsumableError
            or PaymentRequestResult.webServerError or PaymentRequestResult.connectionError => GetStringTable(BillingUI10),
        _ => "",
    };

    /// <summary>Returns the message for the player; empty if the app store has already shown one.</summary>
    public static string GetPaymentResultMessage(PaymentRequestResult result) => result switch
    {
        PaymentRequestResult.success => GetStringTable(BillingUI4),
        PaymentRequestResult.failed => GetStringTable(BillingUI11),
        PaymentRequestResult.unpaidReceiptExist => GetStringTable(BillingUI1),
        PaymentRequestResult.paymentNotAllowed => GetStringTable(BillingUI2),
        PaymentRequestResult.productInactive => GetStringTable(BillingUI3),
        PaymentRequestResult.registReceiptError => GetStringTable(BillingUI6),
        PaymentRequestResult.registSubscriptionError => GetStringTable(BillingUI7),
        PaymentRequestResult.registConsumableError => GetStringTable(BillingUI8),
        PaymentRequestResult.webServerError => GetStringTable(BillingUI9),
        PaymentRequestResult.connectionError => SystemUI1,
        PaymentRequestResult.daysOver => GetStringTable(BillingUI14),
        PaymentRequestResult.unknown => ErrorUI2,
        _ => "",
    };

    public static IEnumerator ShowRequestBillingResultDialog(PaymentRequestResult result, string productId)
    {
        if (GetPaymentResultMessage(result) is { Length: > 0 } message)
            yield return ShowMessageDialog(GetPaymentResultTitle(result), message);
    }

    public static IWait ShowMessageDialog(string title, string message)
    {
        CommonUtilBase.DeleteConnectDialog();
        return CommonApiBase.MessageBoxTask(title, message);
    }
}

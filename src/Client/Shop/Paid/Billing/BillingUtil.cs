using System.Collections;
using Morvik.Context;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Buys for money through a store: the player pays there, the web credits the receipt, and only then the store forgets the
/// purchase. So one that was interrupted comes back whenever billing opens.
/// </summary>
public static partial class BillingUtil
{
    // The server waits this long for a player who looks at the store instead of the game.
    const int SessionTimeOut = 300;

    const int MostCourseRequests = 3;
    const double CourseRequestWait = 3;

    static readonly List<PurchaseObject> android_purchaseS = [];
    static Component? parentObject;
    static bool isPurchaseTasking, isConsumeTasking;

    static Component host => parentObject.Exists() ? parentObject : GameSystem.inst;

    // Receipts carry no account in the clear.
    static string payload => AccountInfo.inst.unique_id is { Length: > 0 } id ? CommonUtilBase.GetMd5String(id) : "";

    /// <summary>Whether there is a store.</summary>
    public static bool CanUseBilling() => AndroidBillingUtilProttype.component is not null;

    /// <summary>Whether something was paid and has not arrived.</summary>
    public static bool ExistUnpaidReceipt() => CanUseBilling() && !isPurchaseTasking && !isConsumeTasking && android_purchaseS.Count > 0;

    /// <summary>Opens billing and looks for what has not arrived. Calls back with whether that went well.</summary>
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
                // A purchase of another account stays with the store until that account is back. Courses that are held have arrived.
                purchase.obfuscatedAccountId == payload
                && !(purchase.isCourse && courses.CourseTypeCodeList.Contains(GameConstants.GetProductIdKeyByProductId(purchase.productId))))));
        dst?.Invoke(result == 0);
    }

    /// <summary>Other stores have to be asked for what was bought before; this one tells by itself.</summary>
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

    /// <summary>Other stores tell of purchases whenever they like.</summary>
    public static void FireUpdateTransactions()
    {
    }

    /// <summary>Lets the player buy a product, by what the store calls it.</summary>
    public static TaskHandle RequestBillingStart(string productId) => host.StartTask(RequestBillingTask(productId));

    /// <summary>One purchase with all that belongs to it. A second one at the same time is dropped.</summary>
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
            // The store has said itself why there is none.
            if (purchase is null)
                yield break;
            android_purchaseS.Add(purchase);
            ZovPushService.Purchase();
            var result = 0;
            yield return RequestConsumeTaskForGoogleplay(code => result = code, purchase);
            if (result >= NotRegistered)
                // A player who has paid is not asked to try again.
                yield return ShowRequestBillingResultDialog(result == NotRegistered + 1 ? PaymentRequestResult.webServerError
                    : purchase.isCourse ? PaymentRequestResult.registSubscriptionError : PaymentRequestResult.registConsumableError, productId);
        }
        finally
        {
            isPurchaseTasking = false;
        }
    }

    // How a purchase that went wrong is told.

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

    /// <summary>Empty where the player knows already.</summary>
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

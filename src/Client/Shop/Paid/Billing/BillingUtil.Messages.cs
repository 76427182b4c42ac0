/*
 * Turns the outcome of a purchase into a dialog for the player. ShowRequestBillingResultDialog
 * looks up the message first, and only if there is one does it fetch the title and wait for the
 * message box. The purchase task and the store's selling routine call it with the outcome they
 * have chosen; no state is kept here.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

// How a purchase that went wrong is told.
public static partial class BillingUtil
{
    /// <summary>
    /// A value added here falls into the default case of both lookups, so it stays silent until it
    /// gets a message.
    /// </summary>
    public enum PaymentRequestResult
    {
        success, failed, cancelled, unpaidReceiptExist, paymentNotAllowed, productInactive, registReceiptError, registSubscriptionError,
        registConsumableError, webServerError, connectionError, registeredReceipt, daysOver, unknown, none,
    }

    /// <summary>
    /// An empty title does not suppress the dialog: daysOver and unknown have a message but no
    /// title here.
    /// </summary>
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
        // The message alone decides: cancelled, registeredReceipt and none give an empty one, so
        // the task ends without a dialog.
        if (GetPaymentResultMessage(result) is { Length: > 0 } message)
            yield return ShowMessageDialog(GetPaymentResultTitle(result), message);
    }

    public static IWait ShowMessageDialog(string title, string message)
    {
        // The connection message covers everything else, so it has to go before the box appears.
        CommonUtilBase.DeleteConnectDialog();
        return CommonApiBase.MessageBoxTask(title, message);
    }
}

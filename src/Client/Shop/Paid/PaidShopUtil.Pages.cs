using System.Collections;
using PaidShop;

// Opens web pages that sell coins and subscriptions.
public static partial class PaidShopUtil
{
    /// <summary>Delivers purchases that are paid but not yet delivered. An open web page is hidden meanwhile.</summary>
    public static IEnumerator ConsumeReceiptTask()
    {
        var page = PaidShopWebViewWindow.currentInstance;
        page?.SetVisibilityOnWebView(false);
        yield return monoBehaviour.StartTask(BillingUtil.RequestConsumeAllTask(_ => { }));
        if (page.Exists())
            page.SetVisibilityOnWebView(true);
        CommonUtilBase.DeleteConnectDialog();
    }

    /// <summary>
    /// Shows the web page that sells subscriptions until the player closes it. Calls back with whether the player's subscriptions have
    /// changed.
    /// </summary>
    public static IEnumerator OpenCoursePage(Action<bool> dst)
    {
        yield return CommonUtil.LoginWebShop(URI_COURSE_PAGE, ageVerify: false, CanvasManager.Layer.Dialog);
        var isChanged = false;
        yield return PayingCourseInfo.UpdateCourseInfo(changed => isChanged = changed, monoBehaviour);
        if (isChanged && NetManager.inst.isLogin)
            yield return CommonApi.ShopCourseAffectStart(_ => { });
        dst(isChanged);
    }

    /// <summary>
    /// Starts billing, then shows the web page that sells subscriptions. If billing fails, the page is not shown and there is no callback.
    /// </summary>
    public static IEnumerator OpenCoursePageWithBilling(Action<bool> dst) => WithBilling(OpenCoursePage(dst));

    /// <summary>Starts billing, then shows a web page that sells something for real money.</summary>
    public static IEnumerator OpenPageWithBilling(string page)
    {
        return WithBilling(Open());

        IEnumerator Open()
        {
            yield return CommonUtil.LoginWebShop(page, ageVerify: true);
        }
    }

    static IEnumerator WithBilling(IEnumerator visit)
    {
        var isOpen = false;
        try
        {
            yield return CommonUtilBase.WhileConnecting(BillingUtil.InitBilling(opened => isOpen = opened, monoBehaviour));
            if (isOpen && BillingUtil.ExistUnpaidReceipt())
                yield return ConsumeReceiptTask();
            if (isOpen)
                yield return visit;
            else
                yield return CommonApiBase.MessageBoxTask(StringTable.SystemUI1);
        }
        finally
        {
            BillingUtil.CloseBilling();
        }
    }
}

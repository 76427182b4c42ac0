using System.Collections;
using PaidShop;

// Coins and courses are sold on pages of the web.
public static partial class PaidShopUtil
{
    /// <summary>Brings what was paid and has not arrived. A page gives way to it meanwhile.</summary>
    public static IEnumerator ConsumeReceiptTask()
    {
        var page = PaidShopWebViewWindow.currentInstance;
        page?.SetVisibilityOnWebView(false);
        yield return monoBehaviour.StartTask(BillingUtil.RequestConsumeAllTask(_ => { }));
        if (page.Exists())
            page.SetVisibilityOnWebView(true);
        CommonUtilBase.DeleteConnectDialog();
    }

    /// <summary>Shows the courses until the player closes the page. Calls back with whether he holds others than before.</summary>
    public static IEnumerator OpenCoursePage(Action<bool> dst)
    {
        yield return CommonUtil.LoginWebShop(URI_COURSE_PAGE, ageVerify: false, CanvasManager.Layer.Dialog);
        var isChanged = false;
        yield return PayingCourseInfo.UpdateCourseInfo(changed => isChanged = changed, monoBehaviour);
        if (isChanged && NetManager.inst.isLogin)
            yield return CommonApi.ShopCourseAffectStart(_ => { });
        dst(isChanged);
    }

    /// <summary>The same when billing is not open yet. Without billing there is no page, and no call back.</summary>
    public static IEnumerator OpenCoursePageWithBilling(Action<bool> dst) => WithBilling(OpenCoursePage(dst));

    /// <summary>Opens billing and shows a page on which something is sold for money.</summary>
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

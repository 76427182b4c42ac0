using System.Collections;
using PaidShop;

// Web pages that sell coins and plans.
public static partial class PaidShopUtil
{
    /// <summary>Delivers paid purchases that have not arrived. An open page is hidden meanwhile.</summary>
    public static IEnumerator ConsumeReceiptTask()
    {
        var page = PaidShopWebViewWindow.currentInstance;
        page?.SetVisibilityOnWebView(false);
        yield return monoBehaviour.StartTask(BillingUtil.RequestConsumeAllTask(_ => { }));
        if (page.Exists())
            page.SetVisibilityOnWebView(true);
        CommonUtilBase.DeleteConnectDialog();
    }

    /// <summary>Shows the page of plans until the player closes it. Calls back with whether the player's plans have changed.</summary>
    public static IEnumerator OpenCoursePage(Action<bool> dst)
    {
        yield return CommonUtil.LoginWebShop(URI_COURSE_PAGE, ageVerify: false, CanvasManager.Layer.Dialog);
        var isChanged = false;
        yield return PayingCourseInfo.UpdateCourseInfo(changed => isChanged = changed, monoBehaviour);
        if (isChanged && NetManager.inst.isLogin)
            yield return CommonApi.ShopCourseAffectStart(_ => { });
        dst(isChanged);
    }

    /// <summary>Opens billing first and then shows the page of plans. If billing fails, there is no page and no callback.</summary>
    public static IEnumerator OpenCoursePageWithBilling(Action<bool> dst) => WithBilling(OpenCoursePage(dst));

    /// <summary>Opens billing and shows a page that sells something for money.</summary>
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

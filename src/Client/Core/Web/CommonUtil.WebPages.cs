using System.Collections;

// Opens the game's own web pages: shop, help, rankings, news and invitations.
public partial class CommonUtil
{
    /// <summary>Shows a web page, optionally by sending a form. The coroutine ends when the player has closed the page.</summary>
    public static Func<string, string?, CanvasManager.Layer, IEnumerator> ShowWebPage = PaidShop.PaidShopWebViewWindow.ShowPage;

    /// <summary>Opens a page of the web shop, where the player is logged in automatically.</summary>
    public static TaskHandle? LoginWebShop(string redirect_page_uri, bool ageVerify = false, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var form = WWWUtil.GetWebAPIRequestParamBase() + Field("redirect_page", redirect_page_uri);
        if (GameSystemBase.isUnderReview)
            form += Field("version", Device.Version.Split('+')[0]);
        return CreateAndOpenWebView($"https://{GameConstants.WebAPIHttpHost}/shop/{(ageVerify ? "login_wv" : "login")}/", form, layer);
    }

    public static TaskHandle? CreateAndOpenWebView(string url, string? postParam = null, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        StartCoroutine(ShowWebPage(url, postParam, layer));

    public static IEnumerator FriendInviteTask()
    {
        yield return LoginWebShop("/invite/");
    }

    public static IEnumerator UserAffiliateTask()
    {
        yield return LoginWebShop("/user_affiliate/");
    }

    public static TaskHandle? ShowInfomation()
    {
        return StartCoroutine(Show());

        static IEnumerator Show()
        {
            var showMainUI = UIManager.HideMainUI();
            try
            {
                yield return LoginWebShop("/shop_information/");
            }
            finally
            {
                showMainUI();
            }
        }
    }

    static string Field(string key, object value) => "&" + HttpUtil.FormField(key, value);
}

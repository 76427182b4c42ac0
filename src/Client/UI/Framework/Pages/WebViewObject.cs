using System.Collections;
using System.Text;

/// <summary>Connects a window with the browser component that shows its web pages.</summary>
public sealed class WebViewObject : Component
{
    const string ReceivedError = "onReceivedError";

    // Beginnings of web addresses with which players share a text. The rest of such an address is the text, which must be escaped as a
    // whole.
    static readonly string[] ShareMarks = ["/intent/tweet?text=", "/R/msg/text/?"];

    Action<string>? callFromJS, onPageStartedFunc, onPageFinishedFunc;
    PageView? webView;
    string lastPostUrl = "", lastPostData = "";
    bool isRenewed;

    public Action<string>? onSetGoBackFunc { get; set; }
    public Action<string>? onSetGoForwardFunc { get; set; }

    /// <summary>Callback that receives the title of each page. The title is then not repeated in the page itself.</summary>
    public Action<string>? onTitle { get; set; }

    /// <summary>Callback for links that transfer an account. It must only be set for pages of the account servers.</summary>
    public Action<string>? onAccountLink { get; set; }

    public Action? onError { get; set; }

    public void Init() => Init(null, null, null);

    public void Init(Action<string>? callFromJS, Action<string>? onStarted, Action<string>? onFinished)
    {
        this.callFromJS = callFromJS;
        onPageStartedFunc = onStarted;
        onPageFinishedFunc = onFinished;
        onSetGoBackFunc = null;
        onSetGoForwardFunc = null;
        webView = PageView.Create(Object);
        webView.Init(this);
    }

    public void SetMargins(int left, int top, int right, int bottom) => webView?.SetMargins(left, top, right, bottom);
    public void SetVisibility(bool v) => webView?.SetVisibility(v);
    public void LoadURL(string url) => webView?.LoadURL(url);
    public void EvaluateJS(string js) => LoadURL("javascript:" + js);
    public bool isShownAgain => webView?.isShownAgain ?? false;
    public bool CanGoBackPage() => webView?.CanGoBackPage() ?? false;
    public bool CanGoForwardPage() => webView?.CanGoForwardPage() ?? false;

    public void PostURL(string url, string data)
    {
        isRenewed = false;
        lastPostUrl = url;
        lastPostData = data;
        webView?.PostURL(url, Encoding.UTF8.GetBytes(data));
    }

    public void GoBackPage()
    {
        isRenewed = false;
        webView?.GoBackPage();
    }

    public void GoForwardPage()
    {
        isRenewed = false;
        webView?.GoForwardPage();
    }

    public void ReloadPage()
    {
        isRenewed = false;
        webView?.ReloadPage();
    }

    public void CallFromJS(string message) => callFromJS?.Invoke(message);

    public void CallOnError(string url)
    {
        callFromJS?.Invoke(ReceivedError);
        onError?.Invoke();
    }

    /// <summary>
    /// Handles an HTTP error. If the server rejects the player's login, the login has expired, for example because the computer was asleep.
    /// The page is then requested once more with a new login.
    /// </summary>
    public void CallOnHttpError(string statusCode)
    {
        if (statusCode != "401" || isRenewed || webView?.posted is not { } page)
            return;
        isRenewed = true;
        StartTask(WWWUtil.RenewToken(form =>
        {
            // Does not load the page again if the player has opened another one in the meantime.
            if (webView.posted != page)
                return;
            (lastPostUrl, lastPostData) = (page.url, form);
            webView.PostAgain(Encoding.UTF8.GetBytes(form));
        }, page.form));
    }

    public void OnPageStarted(string url) => onPageStartedFunc?.Invoke(url);
    public void OnPageFinished(string url) => onPageFinishedFunc?.Invoke(url);
    public void SetGoBackPageState(string state) => onSetGoBackFunc?.Invoke(state);
    public void SetGoForwardPageState(string state) => onSetGoForwardFunc?.Invoke(state);

    public void UrlLoading_dravonobrowser(string url)
    {
        var address = Uri.UnescapeDataString(url).Replace(PageLinks.Browser + "://", "");
        foreach (var mark in ShareMarks)
        {
            var start = address.IndexOf(mark, StringComparison.Ordinal);
            if (start >= 0)
                address = address[..(start + mark.Length)] + Uri.EscapeDataString(address[(start + mark.Length)..]);
        }
        Device.Main.OpenAddress(address);
    }

    public void UrlLoading_mailto(string url) => Device.Main.OpenAddress(Uri.UnescapeDataString(url));

    /// <summary>Opens the download page of the newest client.</summary>
    public void UrlLoading_GoogleCanceling(string url) =>
        Device.Main.OpenAddress(Services.mentenansSettingService.setting.aptitudeVersion.updateInfo.url ?? "");

    public void UrlLoading_GooglePayment(string url) => StartTask(RequestBillingTask(Uri.UnescapeDataString(url)));

    public static string ProductOf(string url)
    {
        var start = url.IndexOf("://", StringComparison.Ordinal);
        var product = start < 0 ? url : url[(start + 3)..];
        var end = product.LastIndexOf(':');
        return end < 0 ? product : product[..end];
    }

    IEnumerator RequestBillingTask(string url)
    {
        SetVisibility(false);
        CommonUtilBase.CreateConnectDialog();
        try
        {
            yield return BillingUtil.RequestBillingStart(ProductOf(url));
        }
        finally
        {
            SetVisibility(true);
            webView?.ForgetPages();
            if (lastPostUrl.Length > 0 && lastPostData.Length > 0)
                PostURL(lastPostUrl, lastPostData);
            CommonUtilBase.DeleteConnectDialog();
        }
    }
}

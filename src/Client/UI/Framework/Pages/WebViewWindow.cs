/// <summary>The area of a window that shows web pages. It is hidden while a dialog is open or a page is loading.</summary>
public partial class WebViewWindow : Component
{
    [Bound] bool m_isOpenStart;
    [Bound] bool m_isPriorityUI = true;
    [Bound] string m_URL = "";
    WebViewObject? m_webViewObject;
    /// <summary>
    /// m_isShow is what the caller wants, not what is visible: Show combines it with the other two.
    /// m_lastPriorityUI is true while another panel had the focus at the last check.
    /// </summary>
    bool m_isShow, m_isLoaded, m_lastPriorityUI;
    Action<string>? m_onLoadedFunc;
    GELM.UIPanel? parentPanel;

    /// <summary>
    /// Yields null for a view that has been destroyed as well, so that callers can rely on a plain
    /// null check.
    /// </summary>
    public WebViewObject? WebViewObject => m_webViewObject.Exists() ? m_webViewObject : null;
    public bool IsOpenStart { get => m_isOpenStart; set => m_isOpenStart = value; }
    public bool IsPriorityUI { get => m_isPriorityUI; set => m_isPriorityUI = value; }
    public bool IsShow { get => m_isShow; set => Show(value); }
    public string? URL { get => m_URL; set => ChangeURL(value); }

    public virtual bool showLodingIndicator { get; set; }
    public virtual event Action<string>? onPageStarted;

    public void OpenWebView() => OpenWebView(null);

    public void OpenWebView(string? url)
    {
        // The view must exist first, because ChangeURL and SendMargins only store or skip their
        // values without one. An existing view is reused.
        CreateWebView();
        if (showLodingIndicator)
            CommonUtilBase.CreateConnectDialog();
        ChangeURL(string.IsNullOrEmpty(url) ? m_URL : url);
        SendMargins();
        Show(true);
    }

    /// <summary>
    /// Keeps m_URL, so opening the window again without an address loads the last address stored.
    /// </summary>
    public void CloseWebView()
    {
        m_isShow = false;
        WebViewObject?.Object.Destroy();
        m_webViewObject = null;
    }

    /// <summary>
    /// Without a view, the address is only stored and loads when OpenWebView passes it on. Null is
    /// stored as an empty string and loads nothing.
    /// </summary>
    public void ChangeURL(string? url)
    {
        m_URL = url ?? "";
        if (WebViewObject is null || string.IsNullOrEmpty(url))
            return;
        m_isLoaded = false;
        GetURL(url);
    }

    /// <summary>Loads another page. The address that is stored for the window stays unchanged.</summary>
    public void GetURL(string url) => WebViewObject?.LoadURL(url);

    public void PostURL(string data) => PostURL(m_URL, data);

    /// <summary>
    /// Unlike ChangeURL, this leaves m_URL alone; OnPageFinished stores the address once the page
    /// has loaded.
    /// </summary>
    public void PostURL(string url, string data) => WebViewObject?.PostURL(url, data);

    /// <summary>
    /// Stores the wish even if the view has to stay hidden. Show(true) during loading has no
    /// visible effect until OnLoaded calls Show(m_isShow), which checks the conditions again.
    /// </summary>
    public void Show(bool v)
    {
        m_isShow = v;
        WebViewObject?.SetVisibility(m_isLoaded && m_isShow && !(m_isPriorityUI && m_lastPriorityUI));
    }

    public void GoBackPage() => WebViewObject?.GoBackPage();
    public void GoForwardPage() => WebViewObject?.GoForwardPage();
    public void ReloadPage() => WebViewObject?.ReloadPage();
    public bool CanGoBackPage() => WebViewObject?.CanGoBackPage() ?? false;
    public bool CanGoForwardPage() => WebViewObject?.CanGoForwardPage() ?? false;

    public void SetOnLoadedFunc(Action<string>? f) => m_onLoadedFunc = f;

    public void SetLoadedFunc(Action<string>? f) => SetOnLoadedFunc(f);

    /// <summary>Sets the callbacks that update the back and forward buttons. The view must be open.</summary>
    public void SetTransitionStateSetFunc(Action<string>? back, Action<string>? forward)
    {
        // The callbacks belong to the view, not to the window, so they must be set again after
        // CloseWebView and a new OpenWebView.
        WebViewObject!.onSetGoBackFunc = back;
        WebViewObject.onSetGoForwardFunc = forward;
    }

    protected override void OnCreate() => parentPanel = Object.GetAbove<GELM.UIPanel>();

    protected override void OnStart()
    {
        if (m_isOpenStart)
            OpenWebView(m_URL);
    }

    protected override void OnUpdate()
    {
        if (!m_isPriorityUI || !parentPanel.Exists())
            return;
        // Visibility is updated only when the focus moves to or from the parent panel, not in each
        // frame. The stored wish is passed on, so a view that was hidden on purpose stays hidden.
        var isBehind = CanvasManager.instance.focusedUIPanel != parentPanel;
        if (isBehind == m_lastPriorityUI)
            return;
        m_lastPriorityUI = isBehind;
        Show(m_isShow);
    }

    void CreateWebView()
    {
        if (WebViewObject is not null)
            return;
        var holder = new SceneObject(nameof(WebViewObject), Object, isUi: true);
        holder.Rect.Fill();
        m_webViewObject = holder.Add<WebViewObject>();
        m_webViewObject.Init(message =>
        {
            // A failed page must end the loading state too, or the view would stay hidden and the
            // indicator open.
            if (message == "onReceivedError")
                OnLoaded();
        }, OnPageStarted, OnPageFinished);
    }

    void OnPageStarted(string url)
    {
        onPageStarted?.Invoke(url);
        // Hides the view directly rather than through Show(false), which would overwrite m_isShow
        // and keep OnLoaded from showing the page again.
        WebViewObject?.SetVisibility(false);
        m_isLoaded = false;
        if (showLodingIndicator)
            CommonUtilBase.CreateConnectDialog();
    }

    void OnPageFinished(string url)
    {
        // Follows links, redirects and GetURL, so m_URL becomes the address that was really
        // loaded.
        m_URL = url;
        m_isLoaded = true;
        // Runs before the view is shown, so a callback that calls Show(false) keeps the page
        // hidden. It is not called for the error message.
        m_onLoadedFunc?.Invoke(url);
        OnLoaded();
    }

    // Shows pages that could not be loaded as well, because they contain the error message.
    void OnLoaded()
    {
        if (showLodingIndicator)
            CommonUtilBase.DeleteConnectDialog();
        // Needed for the error message, which gets here without OnPageFinished.
        m_isLoaded = true;
        Show(m_isShow);
    }
}

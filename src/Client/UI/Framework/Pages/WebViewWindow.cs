/// <summary>The part of a window in which pages are shown. It gives way to dialogs, and appears when its page is there.</summary>
public class WebViewWindow : Component
{
    [Bound] bool m_isOpenStart;
    [Bound] bool m_isPriorityUI = true;
    [Bound] string m_URL = "";
    WebViewObject? m_webViewObject;
    bool m_isShow, m_isLoaded, m_lastPriorityUI;
    Action<string>? m_onLoadedFunc;
    GELM.UIPanel? parentPanel;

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
        CreateWebView();
        if (showLodingIndicator)
            CommonUtilBase.CreateConnectDialog();
        ChangeURL(string.IsNullOrEmpty(url) ? m_URL : url);
        SendMargins();
        Show(true);
    }

    public void CloseWebView()
    {
        m_isShow = false;
        WebViewObject?.Object.Destroy();
        m_webViewObject = null;
    }

    public void ChangeURL(string? url)
    {
        m_URL = url ?? "";
        if (WebViewObject is null || string.IsNullOrEmpty(url))
            return;
        m_isLoaded = false;
        GetURL(url);
    }

    /// <summary>Loads a page; the window's own address stays.</summary>
    public void GetURL(string url) => WebViewObject?.LoadURL(url);

    public void PostURL(string data) => PostURL(m_URL, data);

    public void PostURL(string url, string data) => WebViewObject?.PostURL(url, data);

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

    /// <summary>The view must be open.</summary>
    public void SetTransitionStateSetFunc(Action<string>? back, Action<string>? forward)
    {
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
            if (message == "onReceivedError")
                OnLoaded();
        }, OnPageStarted, OnPageFinished);
    }

    void OnPageStarted(string url)
    {
        onPageStarted?.Invoke(url);
        WebViewObject?.SetVisibility(false);
        m_isLoaded = false;
        if (showLodingIndicator)
            CommonUtilBase.CreateConnectDialog();
    }

    void OnPageFinished(string url)
    {
        m_URL = url;
        m_isLoaded = true;
        m_onLoadedFunc?.Invoke(url);
        OnLoaded();
    }

    // A page that failed is shown too: it says so.
    void OnLoaded()
    {
        if (showLodingIndicator)
            CommonUtilBase.DeleteConnectDialog();
        m_isLoaded = true;
        Show(m_isShow);
    }

    // Where the view lies on the screen: in pixels, or in fractions of the screen.

    [Bound] Vector2 m_pos;
    [Bound] Vector2 m_size = Vector2.One;
    [Bound] bool m_isSizeParCtrl = true;
    [Bound] bool m_isPosParCtrl = true;

    /// <summary>Twice the way from the middle of the screen to that of the view.</summary>
    public Vector2 Pos { get => m_pos; set => SetPos(value.X, value.Y); }

    public Vector2 Size { get => m_size; set => SetSize(value.X, value.Y); }

    public bool IsSizeParCtrl
    {
        get => m_isSizeParCtrl;
        set
        {
            m_isSizeParCtrl = value;
            SendMargins();
        }
    }

    public bool IsPosParCtrl
    {
        get => m_isPosParCtrl;
        set
        {
            m_isPosParCtrl = value;
            SendMargins();
        }
    }

    static Vector2 ScreenSize => new(ScreenResolution.GetScreenWidthForWebView(), ScreenResolution.GetScreenHeightForWebView());

    public void SetPos(float x, float y)
    {
        m_pos = new(x, y);
        SendMargins();
    }

    public void SetSize(float w, float h)
    {
        m_size = new(w, h);
        SendMargins();
    }

    public void ChangeSizeParCtrl(bool relative)
    {
        if (relative == m_isSizeParCtrl)
            return;
        m_isSizeParCtrl = relative;
        var size = relative ? m_size / ScreenSize : m_size * ScreenSize;
        SetSize(size.X, size.Y);
    }

    public void ChangePosParCtrl(bool relative)
    {
        if (relative == m_isPosParCtrl)
            return;
        m_isPosParCtrl = relative;
        var pos = relative ? m_pos / ScreenSize : m_pos * ScreenSize;
        SetPos(pos.X, pos.Y);
    }

    public void SetMargins((int left, int top, int right, int bottom) margins) =>
        SetMargins(margins.left, margins.top, margins.right, margins.bottom);

    public void SetMargins(float left, float top, float right, float bottom)
    {
        var whole = m_isSizeParCtrl ? Vector2.One : ScreenSize;
        m_size = whole - new Vector2(left + right, top + bottom);
        m_pos = new(left - right, bottom - top);
        SendMargins();
    }

    public (int left, int right, int top, int bottom) GetMargins()
    {
        var spare = (ScreenSize - (m_isSizeParCtrl ? m_size * ScreenSize : m_size)) / 2;
        var offset = m_pos * (m_isPosParCtrl ? ScreenSize : Vector2.One) / 2;
        return ((int)(spare.X + offset.X), (int)(spare.X - offset.X), (int)(spare.Y - offset.Y), (int)(spare.Y + offset.Y));
    }

    void SendMargins()
    {
        var (left, right, top, bottom) = GetMargins();
        WebViewObject?.SetMargins(left, top, right, bottom);
    }
}

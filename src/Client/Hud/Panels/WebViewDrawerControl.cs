/// <summary>Drawer with a web page of the game's operators, if there is one. Its links open in the browser.</summary>
public sealed class WebViewDrawerControl : DrawerControl
{
    const float LogWindowHeightMin = 110, LogWindowWidthMin = 110, Margin = 30;

    float LogWindowHeightMax = 540, LogWindowWidthMax = 540;

    [field: Bound] public ChatLogExtensionButton extensionButton { get; } = null!;
    [field: Bound] public LayoutRect frameTransform { get; } = null!;
    [field: Bound] public WebViewWindow webViewWindow { get; } = null!;
    [field: Bound] public Image backgroundImage { get; } = null!;

    /// <summary>
    /// The period is half-open and measured on the server's clock: a page is available from the
    /// start date itself, and no longer at the very moment of the end date. Without an address or a
    /// server time manager the answer is false.
    /// </summary>
    public bool isEnableSetting => Stream.url.Length > 0 && SceneManager.serverTimeManager.Exists()
        && SceneManager.serverTimeManager.EmulationTime is var now && Stream.startDate <= now && now < Stream.endDate;

    public bool isWebViewShow
    {
        get => webViewWindow.IsShow;
        set
        {
            // A request to show the page outside its period closes it instead, so callers may pass
            // true without checking first.
            if (value && isEnableSetting)
                webViewWindow.OpenWebView(Stream.url);
            else
                webViewWindow.CloseWebView();
        }
    }

    public bool active
    {
        get => button!.Object.Active;
        set
        {
            if (active == value)
                return;
            CloseImmediate();
            button!.Object.Active = value;
            webViewWindow.Object.Active = value;
        }
    }

    static PlannerSetting.InGameWebStream Stream => PlannerSetting.instance.inGameWebStream;

    public void OnDrag(PointerEvent e)
    {
        // The delta is subtracted, so a negative drag enlarges the drawer. The scale turns screen
        // pixels into canvas units: with a scale of 0.5, a drag of -20 adds 10 to the width.
        var size = contentRectTra.SizeDelta - e.Delta * CanvasManager.instance.screenToCanvasScale;
        contentRectTra.SizeDelta = new(Limit(size.X, LogWindowWidthMin, LogWindowWidthMax), Limit(size.Y, LogWindowHeightMin, LogWindowHeightMax));
        SetWebViewSize();
    }

    /// <summary>Fits the page into its frame.</summary>
    public void SetWebViewSize()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        frameTransform.GetWorldCorners(corners);
        var topLeft = ToScreen(corners[1]);
        var bottomRight = ToScreen(corners[3]);
        var width = bottomRight.X - topLeft.X;
        var height = topLeft.Y - bottomRight.Y;
        webViewWindow.SetSize(width, height);
        // SetPos gets twice the distance between the page's centre and the screen's centre. On a
        // screen 1000 wide, a frame from 600 to 900 gives 300 + 1200 - 1000 = 500, and its centre,
        // 750, lies 250 from the middle.
        webViewWindow.SetPos(width + topLeft.X * 2 - Screen.Main.Width, height + bottomRight.Y * 2 - Screen.Main.Height);

        static Vector2 ToScreen(Vector3 corner) => ScreenSpace.FromWorld(corner, CanvasManager.instance.uiCamera);
    }

    public void OnPageStarted(string url)
    {
        // The configured page itself and blank pages stay in the drawer. Any other address counts
        // as a followed link and goes to the browser.
        if (Stream.url.Length == 0 || url.Length == 0 || url == Stream.url || url.Contains("about:blank"))
            return;
        active = false;
        Device.Main.OpenAddress(url);
    }

    public override void CloseImmediate()
    {
        isWebViewShow = false;
        base.CloseImmediate();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var canvas = CanvasManager.instance.canvasSize;
        // Replaces the initial limits of 540, so that a drag can't make the drawer larger than the
        // canvas less its margin.
        LogWindowHeightMax = canvas.Y - Margin;
        LogWindowWidthMax = canvas.X - Margin;
        extensionButton.onClick.Add(OnClickButton);
        extensionButton.onDrag.Add(OnDrag);
        webViewWindow.onPageStarted += OnPageStarted;
        active = isEnableSetting;
    }

    /// <summary>
    /// The page is closed whenever the component is disabled, so a drawer that is still open must
    /// load it again here.
    /// </summary>
    protected override void OnEnable() => isWebViewShow = isOpen;

    protected override void OnDisable() => isWebViewShow = false;

    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        button!.Object.Active = false;
    }

    protected override void OnOpenFinish()
    {
        base.OnOpenFinish();
        button!.Object.Active = false;
        // The frame is measured only after the opening has finished, and before the page appears,
        // so the page starts at the right size.
        SetWebViewSize();
        isWebViewShow = true;
    }

    protected override void OnCloseStart()
    {
        base.OnCloseStart();
        isWebViewShow = false;
    }

    protected override void OnCloseFinish()
    {
        base.OnCloseFinish();
        button!.Object.Active = true;
    }

    /// <summary>
    /// Math.Clamp would throw if a small canvas made the maximum less than the minimum. Here 50
    /// with limits 110 and 100 gives 110, and 200 gives 100.
    /// </summary>
    static float Limit(float size, float min, float max) => size > max ? max : Math.Max(size, min);
}

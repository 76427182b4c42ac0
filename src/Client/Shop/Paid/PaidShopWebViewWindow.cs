using System.Collections;

namespace PaidShop;

/// <summary>Window that shows the game's web pages, such as shop, help and news.</summary>
public sealed class PaidShopWebViewWindow : UIPanel
{
    public enum ButtonArea { Left, Center, Right }

    const string Template = "GELM/PaidShop/PaidShopWebViewWindow";

    [Bound] WebViewWindow webViewWindow = null!;
    [Bound] SceneObject dispRoot = null!;
    [Bound] Text titleText = null!;
    [Bound] LayoutRect frameObject = null!;
    [Bound] LayoutRect buttonAreaLeft = null!;
    [Bound] LayoutRect buttonAreaCenter = null!;
    [Bound] LayoutRect buttonAreaRight = null!;
    [Bound] Button buttonTemp = null!;
    [Bound] Button closeButton = null!;
    [Bound] Button backButton = null!;
    [Bound] Button forwardButton = null!;
    Rectangle _place;
    bool _isClosing;

    /// <summary>The most recently opened window of this kind; null if none is open.</summary>
    public static PaidShopWebViewWindow? currentInstance { get; private set; }

    public string? URL { get => webViewWindow.URL; set => webViewWindow.URL = value; }

    public bool IsOpenWebView => webViewWindow.WebViewObject is not null;

    public bool isBackEnabled
    {
        get;
        set => SetShown(ref field, value, backButton.Object);
    }

    public bool isForwardEnabled
    {
        get;
        set => SetShown(ref field, value, forwardButton.Object);
    }

    public bool isShow
    {
        get;
        set => SetShown(ref field, value, dispRoot);
    }

    /// <summary>Opens a web page and waits until the player closes it. If there is form data, it is sent with the request.</summary>
    public static IEnumerator ShowPage(string url, string? form, CanvasManager.Layer layer)
    {
        var window = Open(url, form, layer);
        yield return Until.Gone(window);
    }

    public static PaidShopWebViewWindow Open(string url, string? form, CanvasManager.Layer layer)
    {
        var window = UIUtil.CreatePanelUI<PaidShopWebViewWindow>(Template, layer);
        if (string.IsNullOrEmpty(form))
            window.webViewWindow.OpenWebView(url);
        else
        {
            window.URL = null;
            window.OpenWebView();
            window.webViewWindow.PostURL(url, form);
        }
        window.webViewWindow.WebViewObject!.onTitle = title => window.titleText.Value = title;
        return window;
    }

    /// <summary>Opens a page with a film in the game. The number of seconds has no effect.</summary>
    public static void MovieWeb(string url, int seconds) => Open(url, null, CanvasManager.Layer.Dialog);

    /// <summary>Opens a page with a film in the player's browser.</summary>
    public static void MovieWeb(string url) => Device.Main.OpenAddress(url);

    public WebViewWindow GetWebViewWindow() => webViewWindow;

    public void OpenWebView()
    {
        webViewWindow.OpenWebView();
        webViewWindow.SetTransitionStateSetFunc(SetBackButtonState, null);
    }

    public void CloseWebView()
    {
        if (!_isClosing)
            StartTask(Close());
        _isClosing = true;
    }

    /// <summary>Shows or hides the web page inside the window. Hiding it makes dialogs visible that the page would cover.</summary>
    public void SetVisibilityOnWebView(bool visible) => webViewWindow.WebViewObject?.SetVisibility(visible);

    public void SetBackButtonState(string state) => isBackEnabled = state == "true";

    public void SetForwardButtonState(string state) => isForwardEnabled = state == "true";

    public void AddCustomButton(string name, Action? action, ButtonArea area, bool withClose)
    {
        var parent = area switch { ButtonArea.Right => buttonAreaRight, ButtonArea.Center => buttonAreaCenter, _ => buttonAreaLeft };
        var button = buttonTemp.AddCopy(parent.Object);
        button.Object.GetBelow<Text>()!.Value = name;
        button.OnClick.Add(() =>
        {
            action?.Invoke();
            if (withClose)
                CloseWebView();
        });
    }

    public override bool OnBackKey()
    {
        if (isBackEnabled)
            webViewWindow.GoBackPage();
        else if (isShow)
            CloseWebView();
        return true;
    }

    /// <summary>Selects the page's text field or first visible link, or else its scroll bar or the button above it.</summary>
    public override void SelectFirstObject() => GetFirstControl().Select();

    protected override void OnCreate()
    {
        currentInstance = this;
        closeButton.OnClick.Add(CloseWebView);
        backButton.OnClick.Add(() =>
        {
            if (isBackEnabled)
                webViewWindow.GoBackPage();
        });
        forwardButton.OnClick.Add(() =>
        {
            if (isForwardEnabled)
                webViewWindow.GoForwardPage();
        });
        webViewWindow.SetLoadedFunc(OnLoaded);
        UIUtil.Visible(backButton, false);
        UIUtil.Visible(forwardButton, false);
        isShow = true;
    }

    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    protected override void OnUpdate() => PlaceView();

    protected override void OnDestroy()
    {
        if (currentInstance == this)
            currentInstance = null;
    }

    /// <summary>Adjusts the web page to the size of this window when the size of the game's window changes.</summary>
    void PlaceView()
    {
        var camera = Object.GetAbove<Canvas>()?.Camera;
        var area = frameObject.Area;
        var place = Rectangle.Between(
            ScreenSpace.FromWorld(frameObject.ToWorld(new(area.Min, 0)), camera),
            ScreenSpace.FromWorld(frameObject.ToWorld(new(area.Max, 0)), camera));
        if (place == _place)
            return;
        _place = place;
        webViewWindow.IsSizeParCtrl = false;
        webViewWindow.IsPosParCtrl = false;
        webViewWindow.SetMargins(place.X, Screen.Main.Height - place.YMax, Screen.Main.Width - place.XMax, place.Y);
    }

    void OnLoaded(string url)
    {
        isBackEnabled = false;
        isForwardEnabled = false;
        // Enables the back button if there is an earlier page, except on pages for which a table disables the button.
        var folder = url[..(url.LastIndexOf('/') + 1)];
        if (GlobalResources.instance.webViewUrlData.Find(folder) is not { back_btn_enable: false })
            isBackEnabled = webViewWindow.CanGoBackPage();
        // The page appears only after this call. After a purchase, the selection stays where it was.
        if (webViewWindow.WebViewObject is { isShownAgain: false })
            StartTask(Begin());
    }

    // With a keyboard, the player can write into the page's text field as soon as the window has faded in. With fingers, an on-screen keyboard
    // would cover the page.
    IEnumerator Begin()
    {
        yield return null;
        var first = GetFirstControl();
        CanvasManager.instance.LeadTo(first);
        if (first is not InputField field || UIManager.usesTouchLayout || PadInput.inst.isPadUsed)
            yield break;
        yield return new Until(() => !field.Exists() || field.IsInteractable);
        if (field.Exists())
            field.Activate();
    }

    Selectable GetFirstControl()
    {
        var page = webViewWindow.Object;
        var start = ScreenSpace.AreaOf(frameObject, Object.GetAbove<Canvas>()?.Camera);
        return page.GetBelow<InputField>(withInactive: false) ?? Selectable.FindNearest(page, new(start.Min.X, start.Max.Y))
            ?? page.GetBelow<ScrollBar>(withInactive: false)
            ?? (Selectable?)buttonAreaCenter.Object.GetBelow<Button>(withInactive: false) ?? closeButton;
    }

    void SetShown(ref bool field, bool value, SceneObject thing)
    {
        if (field == value)
            return;
        field = value;
        StartTask(value ? UIUtil.Display(thing) : UIUtil.Hide(thing));
    }

    IEnumerator Close()
    {
        webViewWindow.CloseWebView();
        yield return UIUtil.Hide(dispRoot);
        Object.Destroy();
    }
}

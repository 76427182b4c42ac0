using System.Collections;
using System.Text;

/// <summary>
/// A simple browser. It shows web pages with the game's own texts, pictures and buttons, and has a history of visited pages.
/// </summary>
public sealed partial class PageView : Component
{
    const double Timeout = 30;
    const long LargestPage = 4 << 20;

    /// <summary>A visited page. Its HTML is kept, so that the form is not sent again when the player goes back.</summary>
    sealed record Visit(string Url, byte[]? Form)
    {
        public string? Html { get; set; }
        public bool IsRefusal { get; set; }
    }

    [Bound] ScrollView _scroll = null!;
    [Bound] LayoutRect _content = null!;
    [Bound] SceneObject _waiting = null!;
    readonly List<Visit> _visits = [];
    WebViewObject _receiver = null!;
    int _now = -1;

    public static PageView Create(SceneObject parent) => UIUtil.CreateUI<PageView>("GELM/Pages/PageView", parent);

    public void Init(WebViewObject receiver)
    {
        _receiver = receiver;
        SetVisibility(false);
    }

    public void SetVisibility(bool isVisible) => UIUtil.Visible(Object, isVisible);

    /// <summary>Sets the distances of the view from the edges of the screen, in pixels.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        var camera = Object.GetAbove<Canvas>()?.Camera;
        var rect = Object.Rect;
        if (rect.Parent is not { } parent
            || !ScreenSpace.TryGetLocal(parent, new(left, bottom), camera, out var low)
            || !ScreenSpace.TryGetLocal(parent, new(Screen.Main.Width - right, Screen.Main.Height - top), camera, out var high))
            return;
        rect.AnchorMin = new(0.5f);
        rect.AnchorMax = new(0.5f);
        rect.Pivot = new(0.5f);
        rect.SizeDelta = Vector2.Max(high - low, Vector2.Zero);
        rect.LocalPosition = new((low + high) / 2, 0);
    }

    /// <summary>Opens a page. Addresses that contain scripts are ignored, because scripts are not supported.</summary>
    public void LoadURL(string url)
    {
        if (!url.StartsWith("javascript:", StringComparison.OrdinalIgnoreCase))
            Open(new(url, null));
    }

    /// <summary>Opens a page by sending a form. If the visible page was opened with the same address and form, it is loaded again.</summary>
    public void PostURL(string url, byte[] form)
    {
        if (_now >= 0 && _visits[_now] is { Form: { } sent } visit && visit.Url == url && sent.AsSpan().SequenceEqual(form))
        {
            visit.Html = null;
            Go(_now, isAgain: true);
        }
        else
            Open(new(url, form));
    }

    /// <summary>Whether the visible page was only loaded again, for example after a purchase.</summary>
    public bool isShownAgain { get; private set; }

    /// <summary>Address and form of the visible page; null if the page was opened without a form.</summary>
    public (string url, string form)? posted =>
        _now >= 0 && _visits[_now] is { Form: { } form } visit ? (visit.Url, Encoding.UTF8.GetString(form)) : null;

    /// <summary>Loads the visible page again with another form. The history of visited pages is kept.</summary>
    public void PostAgain(byte[] form)
    {
        _visits[_now] = new(_visits[_now].Url, form);
        Go(_now);
    }

    public bool CanGoBackPage()
    {
        TellWays();
        return _now > 0;
    }

    public bool CanGoForwardPage()
    {
        TellWays();
        return _now + 1 < _visits.Count;
    }

    public void GoBackPage() => Go(_now - 1);

    public void GoForwardPage() => Go(_now + 1);

    public void ReloadPage()
    {
        if (_now >= 0 && _visits[_now].Form is null)
            _visits[_now].Html = null;
        Go(_now);
    }

    /// <summary>Loads all visited pages again when the player goes back to them, because a purchase has changed them.</summary>
    public void ForgetPages() => _visits.ForEach(visit => visit.Html = null);

    // Follows a link. Pages of the same host open in the game, all others in the player's browser.
    void Follow(Uri address)
    {
        var url = address.OriginalString;
        switch (address.Scheme)
        {
            case PageLinks.Account: _receiver.onAccountLink?.Invoke(url); break;
            case PageLinks.Browser: _receiver.UrlLoading_dravonobrowser(url); break;
            case PageLinks.Payment: _receiver.UrlLoading_GooglePayment(url); break;
            case PageLinks.Canceling: _receiver.UrlLoading_GoogleCanceling(url); break;
            case "mailto": _receiver.UrlLoading_mailto(url); break;
            case var _ when address.Host == new Uri(_visits[_now].Url).Host: LoadURL(address.AbsoluteUri); break;
            default: Device.Main.OpenAddress(address.AbsoluteUri); break;
        }
    }

    void Send(PageForm form, string name, string value)
    {
        var fields = form.Collect(name, value);
        if (form.IsPost)
            _receiver.PostURL(form.Action.AbsoluteUri, fields);
        else
            LoadURL(new UriBuilder(form.Action) { Query = fields }.Uri.AbsoluteUri);
    }

    void Open(Visit visit)
    {
        // Removes a page that could not be loaded from the history, so that it is skipped when the player goes back.
        if (_now >= 0 && _visits[_now].IsRefusal)
            _now--;
        _visits.RemoveRange(_now + 1, _visits.Count - _now - 1);
        _visits.Add(visit);
        Go(_visits.Count - 1);
    }

    void Go(int visit, bool isAgain = false)
    {
        if (visit < 0 || visit >= _visits.Count)
            return;
        _now = visit;
        isShownAgain = isAgain;
        StopAllTasks();
        StartTask(Load(_visits[visit]));
    }

    void TellWays()
    {
        _receiver.SetGoBackPageState(_now > 0 ? "true" : "false");
        _receiver.SetGoForwardPageState(_now + 1 < _visits.Count ? "true" : "false");
    }

    IEnumerator Load(Visit visit)
    {
        _receiver.OnPageStarted(visit.Url);
        _waiting.Active = true;
        Clear();
        if (!Uri.TryCreate(visit.Url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Fail(visit.Url, "only http and https pages are shown");
            yield break;
        }
        if (visit.Html is null)
        {
            var error = "";
            yield return Fetch(visit, problem => error = problem);
            if (visit.Html is null)
            {
                Fail(visit.Url, error);
                yield break;
            }
        }
        Show(PageReader.Read(visit.Html, address));
        _waiting.Active = false;
        TellWays();
        _receiver.OnPageFinished(visit.Url);
    }

    IEnumerator Fetch(Visit visit, Action<string> fail)
    {
        using var request = visit.Form is null ? HttpRequest.Get(visit.Url) : HttpRequest.Post(visit.Url, visit.Form);
        if (visit.Form is not null)
            request.SetHeader("Content-Type", "application/x-www-form-urlencoded");
        request.Timeout = Timeout;
        request.MostBytes = LargestPage;
        yield return request.Send();
        // Shows error pages of a server as well, because they explain the error.
        visit.IsRefusal = request.IsHttpError;
        if (request.IsHttpError)
            _receiver.CallOnHttpError($"{request.Status}");
        if (request.Data.Length > 0)
            visit.Html = TutorialUtil.ForDevice(request.Text);
        else
            fail(request.Error ?? "it is empty");
    }

    void Fail(string url, string reason)
    {
        Log.Warning("pages", $"{url} cannot be shown: {reason}.");
        _waiting.Active = false;
        ShowFailure();
        TellWays();
        _receiver.CallOnError(url);
    }
}

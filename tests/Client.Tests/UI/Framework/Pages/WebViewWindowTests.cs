/*
 * Runs the in-game web window against a local WebServer and checks page text, links, forms,
 * history and layout. Open starts PaidShopWebViewWindow.ShowPage as a coroutine, and Load then
 * alternates between waiting for HTTP requests and advancing frames until the page is built. Tests
 * press links, buttons or keys, call Load again, and compare TextOf or the requests the server
 * recorded. Device.Main is replaced by a Browser that notes the addresses meant for the system
 * browser. A few tests at the end check WebViewWindow and WebViewObject without a server.
 */
using System.Text;
using PaidShop;

public sealed class WebViewWindowTests : WindowTest
{
    readonly WebServer _server = new();
    readonly Browser _browser = new();

    public WebViewWindowTests() => Device.Main = _browser;

    /// <summary>
    /// Device.Main is static, so the recording browser has to be replaced or it would stay in place
    /// for later tests.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Device.Main = new();
        _server.Dispose();
    }

    sealed class Browser : Device
    {
        public List<string> Opened { get; } = [];

        /// <summary>
        /// Reports success without opening anything, so the tests can compare the addresses.
        /// </summary>
        protected override bool Launch(string address)
        {
            Opened.Add(address);
            return true;
        }
    }

    /// <summary>
    /// A form text is sent along with the request, which the server records as path, space and
    /// form.
    /// </summary>
    PaidShopWebViewWindow Open(string path, string? form = null)
    {
        CoroutineManager.Shared.StartTask(PaidShopWebViewWindow.ShowPage($"http://{_server.Host}{path}", form, CanvasManager.Layer.Dialog));
        Load();
        return PaidShopWebViewWindow.currentInstance!;
    }

    static void Load()
    {
        // One round is not enough, because a finished page may ask for more, such as its pictures.
        // Waiting takes real time and runs no frames, so the frames after it let the game handle
        // the answer and start the next request.
        for (var i = 0; i < 4; i++)
        {
            Assert.True(SpinWait.SpinUntil(() => HttpRequest.Running == 0, 10_000));
            Step(5);
        }
        Settle();
    }

    /// <summary>
    /// Pages that are inactive and the captions of buttons do not count, so a page with nothing but
    /// a button gives an empty string.
    /// </summary>
    static string TextOf(PaidShopWebViewWindow window) =>
        string.Join('|', window.Object.GetAllBelow<PageText>(withInactive: false).Select(text => text.text.Value));

    [Fact]
    public void HelpPageNamesAssignedKeys()
    {
        _server.Page("/a", "<p>Hold <keys=[Fire1]><touch=the sword>.</p>");
        // The keys tag is replaced by the key assigned to Fire1, and the wording for touch is left
        // out.
        Assert.Equal("Hold V.", TextOf(Open("/a")));
    }

    [Fact]
    public void WebPageLinksAndBackKeyWork()
    {
        _server.Page("/a", "<p><a href='/b'>Next</a></p><img src='/kite'>").Page("/b", "<p>Second</p><a class=button href='https://example.org/x'>Out</a>");
        _server.Page("/kite", _ => (200, Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAADElEQVR4nGP4z8AAAAMBAQDJ/pLvAAAAAElFTkSuQmCC")));
        var window = Open("/a");
        Assert.Equal("<color=#12625D><b>Next</b></color>", TextOf(window));
        var picture = window.Object.GetBelow<PageImage>(withInactive: false)!.Texture!;
        Assert.Equal((2, 1), (picture.Width, picture.Height));

        var link = window.Object.GetBelow<PageText>(withInactive: false)!.text;
        var letter = link.Layout.Characters.First();
        // Aims at the middle of the first letter, since the press has to hit the linked characters
        // and not just the text's rectangle.
        Click(ScreenSpace.FromWorld(link.Rect.ToWorld(new(link.Rect.Area.Min + (letter.Min + letter.Max) / 2, 0)), Ui.uiCamera));
        Load();
        Assert.Equal(("Second", true), (TextOf(window), window.isBackEnabled));
        Click(window.Object.GetAllBelow<Button>(withInactive: false).Single(button => button.Object.GetBelow<Text>()?.Value == "Out"));
        // The address on another host goes to the system browser, whereas /b was opened inside the
        // window.
        Assert.Equal(["https://example.org/x"], _browser.Opened);

        var asked = _server.Requests.Count;
        Tap(KeyCode.Escape);
        Load();
        Assert.Equal(("<color=#12625D><b>Next</b></color>", false), (TextOf(window), window.isBackEnabled));
        // Skipping the requests made so far leaves those caused by the back key. The first page
        // must come back without being requested again.
        Assert.DoesNotContain("/a", _server.Requests.Skip(asked));
        Tap(KeyCode.Escape);
        Settle();
        // No earlier page is left, so the second press closes the window and clears
        // currentInstance.
        Assert.Equal((false, null), (window.Exists(), PaidShopWebViewWindow.currentInstance));
    }

    [Fact]
    public void WebPageTitleAppearsOnlyInWindowFrame()
    {
        _server.Page("/a", "<title>Kites &amp; wind</title><h1>Kites &amp; wind</h1><p>They fly.</p>");
        var window = Open("/a");
        // The heading repeats the title, so it is left out of the page, and the entity is decoded
        // in the frame.
        Assert.Equal(("Kites & wind", "They fly."), (window.Object.FindDeep("titleText")!.Get<Text>()!.Value, TextOf(window)));
    }

    [Fact]
    public void WebFormSendsEnteredValues()
    {
        _server.Page("/login", "<form method=post action='/order'><input type=hidden name=id value=7><input name=who>"
                + "<input type=checkbox name=gift value=yes checked><button name=do value=buy>Buy</button></form>")
            .Page("/order", "<p>Thanks</p>");
        var window = Open("/login", "token=a%2Bb");
        Assert.Equal("/login token=a%2Bb", _server.Requests[0]);
        window.Object.GetBelow<InputField>(withInactive: false)!.Text = "Nen & Ode";
        Click(window.Object.GetAllBelow<Button>(withInactive: false).Single(button => button.Object.GetBelow<Text>()?.Value == "Buy"));
        Load();
        // Values follow the order of the fields, with the name and value of the pressed button
        // last. The space becomes %20 and the ampersand %26, so that the entered text cannot be
        // split into two values.
        Assert.Equal(("/order id=7&who=Nen%20%26%20Ode&gift=yes&do=buy", "Thanks"), (_server.Requests[^1], TextOf(window)));
    }

    [Fact]
    public void PlayerTypesIntoWebFormAndSendsItWithReturnKey()
    {
        _server.Page("/ask", "<form method=post action='/code'><input name=code><button>Load</button></form>").Page("/code", "<p>Found");
        Open("/ask");
        // Nobody clicks the field: the page starts editing it by itself.
        Await(() => InputField.Edited is not null);
        Input.Type("K7");
        Tap(KeyCode.Return);
        Await(() => _server.Requests[^1] == "/code code=K7");

        // Runs a frame before each check, because both typing and requests need frames to get on.
        // It gives up after ten seconds of real time.
        static void Await(Func<bool> isSo) => Assert.True(SpinWait.SpinUntil(() =>
        {
            Step();
            return isSo();
        }, 10_000));
    }

    [Fact]
    public void WebFormOpensNoKeyboardForFingers()
    {
        UIManager.usesTouchLayout = true;
        _server.Page("/ask", "<form method=post action='/code'><input name=code><button>Load</button></form>");
        Open("/ask");
        Step(60);
        // With the touch layout the field is not edited by itself, unlike in the test above.
        Assert.Null(InputField.Edited);
    }

    [Fact]
    public void BackKeySkipsRefusedWebForms()
    {
        const string question = "<form method=post action='/code'><button>Try</button></form>";
        _server.Page("/a", question).Page("/code", question + "<p>Wrong", 422);
        var window = Open("/a");
        for (var tries = 0; tries < 3; tries++)
        {
            Click(window.Object.GetAllBelow<Button>(withInactive: false).Single(button => button.Object.GetBelow<Text>()?.Value == "Try"));
            Load();
            Assert.Equal("Wrong", TextOf(window));
        }
        // Three refused attempts leave no steps in the history, so a single press returns to the
        // first page, whose text is empty because it holds just a button.
        Tap(KeyCode.Escape);
        Load();
        Assert.Equal(("", false), (TextOf(window), window.isBackEnabled));
    }

    [Fact]
    public void ReturningToWebPageUsesRenewedToken()
    {
        // Answers with the last character of the form, here the page number, provided the form
        // carries the current token; otherwise the page is refused.
        _server.Page("/shop", form => form.Contains($"dravono_token={AccountInfo.inst.token}&")
            ? (200, Encoding.UTF8.GetBytes($"<p>{form[^1]}")) : (401, [.. "<p>Refused"u8]));
        AccountInfo.inst.token = "a";
        var window = Open("/shop", "dravono_token=a&page=1");
        var view = window.Object.GetBelow<WebViewObject>()!;
        // The token changes twice, so the first page has to be requested with b and then with c in
        // place of the token it was opened with.
        foreach (var token in (string[])["b", "c"])
        {
            view.PostURL($"http://{_server.Host}/shop", $"dravono_token={AccountInfo.inst.token}&page=2");
            Load();
            // A purchase on the second page changes the first page, so the first page is reloaded.
            window.Object.GetBelow<PageView>()!.ForgetPages();
            AccountInfo.inst.token = token;
            Tap(KeyCode.Escape);
            Load();
            Assert.Equal("1", TextOf(window));
        }
    }

    [Fact]
    public void UnreachableWebPageCanBeRetried()
    {
        var isThere = false;
        _server.Page("/a", _ => (isThere ? 200 : 500, isThere ? Encoding.UTF8.GetBytes("<p>There") : []));
        var window = Open("/a");
        // The failed page shows exactly one button, and pressing it requests the page again.
        var retry = window.Object.GetBelow<PageView>()!.Object.GetAllBelow<Button>(withInactive: false).Single();
        isThere = true;
        Click(retry);
        Load();
        Assert.Equal("There", TextOf(window));
    }

    [Fact]
    public void WebPageIsHiddenBehindDialogs()
    {
        _server.Page("/a", "<p>Hello");
        var view = Open("/a").Object.GetBelow<PageView>()!;
        Assert.True(UIUtil.IsVisible(view));
        var dialog = YesNoDialog.Create(null, "Sure?");
        Settle();
        Assert.False(UIUtil.IsVisible(view));
        dialog.Close();
        Settle();
        Assert.True(UIUtil.IsVisible(view));
    }

    [Fact]
    public void WebViewPositionAndMarginsMatchEachOther()
    {
        Screen.Main.Resize(2000, 1000);
        var view = new SceneObject("view", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true).Add<WebViewWindow>();
        view.SetSize(0.75f, 0.5f);
        // A size of 0.75 by 0.5 is 1500 by 500 on this screen, which leaves 250 on each side.
        Assert.Equal((250, 250, 250, 250), view.GetMargins());
        view.SetPos(0.125f, 0);
        // The margins differ by the position: 0.125 * 2000 = 250 = 375 - 125.
        Assert.Equal((375, 125, 250, 250), view.GetMargins());
        view.IsSizeParCtrl = false;
        view.IsPosParCtrl = false;
        // The arguments are left, top, right, bottom, but GetMargins returns the horizontal pair
        // first. The size becomes 2000 - 100 - 300 = 1600 by 1000 - 50 - 150 = 800, and the
        // position is the difference of opposite margins: 100 - 300 = -200 and 150 - 50 = 100.
        view.SetMargins(100f, 50, 300, 150);
        Assert.Equal((new Vector2(1600, 800), new Vector2(-200, 100), (100, 300, 50, 150)), (view.Size, view.Pos, view.GetMargins()));
        view.ChangeSizeParCtrl(true);
        // Going back to relative sizes converts the value, 1600 / 2000 = 0.8, and must not move
        // the view.
        Assert.Equal((new Vector2(0.8f), (100, 300, 50, 150)), (view.Size, view.GetMargins()));
    }

    /// <summary>
    /// The id ends at the colon after it, if there is one, and the scheme in front may be missing.
    /// </summary>
    [Theory]
    [InlineData("googlepayment://gem.100:extra", "gem.100")]
    [InlineData("googlepayment://gem.100", "gem.100")]
    [InlineData("gem.100:extra", "gem.100")]
    public void PaymentLinkContainsProductId(string url, string product) => Assert.Equal(product, WebViewObject.ProductOf(url));

    /// <summary>
    /// The address is decoded except for %26, since a bare ampersand would cut the shared text
    /// "a&amp;b" in two. A file address opens nothing.
    /// </summary>
    [Theory]
    [InlineData("dravonobrowser://https%3A%2F%2Fshare.test%2Fintent%2Ftweet%3Ftext%3Da%26b", "https://share.test/intent/tweet?text=a%26b")]
    [InlineData("dravonobrowser://https://game.test/x?y=1", "https://game.test/x?y=1")]
    [InlineData("dravonobrowser://file:///etc/passwd", null)]
    public void BrowserLinkKeepsSharedTextAndRefusesFiles(string url, string? opened)
    {
        new SceneObject("page", isUi: true).Add<WebViewObject>().UrlLoading_dravonobrowser(url);
        Assert.Equal(opened is null ? [] : [opened], _browser.Opened);
    }
}

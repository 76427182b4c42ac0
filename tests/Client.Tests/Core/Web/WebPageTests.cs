/*
 * Checks the in-game web pages and the picture upload. CommonUtil.ShowWebPage is a replaceable
 * static delegate, so tests put in their own page to control its end or record its arguments. The
 * constructor defines and loads the game system scene and sets the account that the forms send,
 * and Dispose restores the delegate and the review flag. The upload test goes through a fake
 * server and a fake page instead.
 */
using System.Collections;

public class WebPageTests : ServicesTest
{
    /// <summary>
    /// Read before any test replaces the delegate, so that Dispose can put the same one back.
    /// </summary>
    readonly Func<string, string?, CanvasManager.Layer, IEnumerator> _hook = CommonUtil.ShowWebPage;

    public WebPageTests()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        Step();
        AccountInfo.inst.unique_id = "1234567890";
        AccountInfo.SetDravonoToken("to+ken");
    }

    public override void Dispose()
    {
        CommonUtil.ShowWebPage = _hook;
        GameSystemBase.isUnderReview = false;
        base.Dispose();
    }

    [Fact]
    public void MainScreenReturnsAfterWebPageEndsOrFails()
    {
        var isOpen = true;
        CommonUtil.ShowWebPage = (_, _, _) => Page();
        // The page stays open until isOpen is false and then throws, which covers ending and
        // failing in one run.
        IEnumerator Page()
        {
            yield return new Until(() => !isOpen);
            throw new InvalidOperationException("The page broke.");
        }

        UIManager.MainUIVisible = true;
        CommonUtil.ShowInfomation();
        Assert.False(UIManager.MainUIVisible);
        isOpen = false;
        Step(2);
        Assert.True(UIManager.MainUIVisible);

        isOpen = true;
        // Stopping the task from outside must also bring the main screen back, although the page
        // never ends by itself.
        CommonUtil.ShowInfomation()!.Stop();
        Assert.True(UIManager.MainUIVisible);
    }

    [Fact]
    public void WebPageReceivesAccountInFormNotInAddress()
    {
        var address = "";
        var form = "";
        CommonUtil.ShowWebPage = (url, fields, _) =>
        {
            address = url;
            form = fields!;
            // An empty enumerator ends the page at once, since this test needs just the arguments.
            return Array.Empty<object>().GetEnumerator();
        };
        GameSystemBase.isUnderReview = true;
        CommonUtil.LoginWebShop("/invite/");
        Assert.Equal($"https://{Server.Host}/shop/login/", address);
        // The plus sign in the token must be escaped, because a form decodes a bare plus as a
        // space.
        Assert.Contains("dravono_token=to%2Bken&", form);
        Assert.EndsWith($"&redirect_page=%2Finvite%2F&version={Device.Version.Split('+')[0]}", form);
    }

    /// <summary>
    /// A reply that is not JSON counts as success with status 200, whereas status 500 is an error
    /// even if the body reports success.
    /// </summary>
    [Theory]
    [InlineData(200, """{"result":true}""", null)]
    [InlineData(200, """{"result":false}""", "Err")]
    [InlineData(200, "thanks", null)]
    [InlineData(500, """{"result":true}""", "Err")]
    public void PictureUploadFailsOnlyWhenServiceReportsError(int status, string reply, string? expected)
    {
        new FakeServer().Answer<WorldTagStringRequest>(_ => new WorldTagStringRespons { tag = "w1" });
        Server.Page("/ImageUpload/post/", _ => (status, System.Text.Encoding.UTF8.GetBytes(reply)));
        // The start value differs from null, so an expected null proves that the callback ran.
        string? answer = "none";
        Run(CommonUtil.ShopImageUpload(text => answer = text, 7, [0xFB, 0xEF], "a.png"));
        Assert.Equal(expected, answer);
        // The bytes FB EF are ++8= in Base64, and escaping turns that into %2B%2B8%3D.
        Assert.EndsWith("&character_no=7&image_name=a.png&attachment=%2B%2B8%3D&world_tag=w1", Server.Requests[^1]);
    }
}

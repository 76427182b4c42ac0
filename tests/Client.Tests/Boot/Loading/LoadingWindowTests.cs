/// <summary>
/// Checks the loading screen through the texts and objects it shows: progress bars, offline
/// warning, tips and the handling of the back key. Tests that need tips fill the shared tipsData
/// before DisplayTips and clear it when they are done. After a tip is changed by button or key,
/// Step(90) gives the change time to finish before the text is read.
/// </summary>
public sealed class LoadingWindowTests : ServicesTest
{
    /// <summary>
    /// Turns the displayed percentage back into a fraction, so "50%" gives 0.5.
    /// </summary>
    static float Shown(Component bar) => float.Parse(bar.Object.FindDeep("progressNumText")!.Get<Text>()!.Value.TrimEnd('%')) / 100;

    /// <summary>
    /// The shown value is kept between 0.01 and 1. NaN needs a row of its own because every
    /// ordering comparison with it is false, so a plain limit check can let it through.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.01f)]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1.5f, 1f)]
    [InlineData(float.NaN, 0.01f)]
    public void LoadingProgressBarNeverLooksEmpty(float value, float shown)
    {
        var window = LoadingWindow.Create();
        window.SetMainProgress(value);
        Assert.Equal(shown, Shown(Part<MainProgressBar>(window, "mainProgress")));
    }

    [Fact]
    public void DownloadProgressBarDisappearsWhenLoadingStepEnds()
    {
        var window = LoadingWindow.Create();
        var bar = Part<SubProgressBar>(window, "subProgress");
        window.SetSubProgressView(true);
        WWWUtil.ShowProgress(0.4f);
        Assert.True(bar.BaseObj.ActiveInHierarchy);
        // A main progress of 0 leaves the download bar visible; the step to 0.2 hides it.
        window.SetMainProgress(0);
        Assert.True(bar.BaseObj.ActiveInHierarchy);
        window.SetMainProgress(0.2f);
        Assert.False(bar.BaseObj.ActiveInHierarchy);
    }

    /// <summary>
    /// A server on the local machine is reachable without a network, so being offline matters only
    /// for the remote name.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1:32080", true)]
    [InlineData("games.example.com", false)]
    public void OfflineWarningAppearsOnlyForRemoteServers(string server, bool isReachable)
    {
        ServiceHosts.LocalServer = server;
        Machine.IsOnline = false;
        var window = LoadingWindow.Create();
        window.SetNetIndicatorView(true);
        Step();
        Assert.Equal(!isReachable, window.Object.FindDeep("notReachableObj")!.Active);
    }

    [Fact]
    public void LoadingTipsCanBeBrowsedInBothDirections()
    {
        // Tip 3 has no text and must be skipped, which leaves "a" and "b" beside the SystemUI43
        // text.
        GlobalResources.instance.tipsData.Fill(new TipsElement { id = 1, text = "a" }, new TipsElement { id = 2, text = "b" }, new TipsElement { id = 3, text = "" });
        var window = LoadingWindow.Create();
        window.DisplayTips();
        Settle();
        var text = Part<Text>(window, "messageText");
        var seen = new List<string>();
        foreach (var button in (string[])["nextButton", "nextButton", "prevButton", "prevButton"])
        {
            // The text is noted before each click, so seen holds the start and the results of the
            // first three clicks. The result of the fourth is read from text.Value at the end.
            seen.Add(text.Value);
            Click(Part<Button>(window, button));
            Step(90);
        }
        GlobalResources.instance.tipsData.Clear();
        // Equivalent ignores order, so the test does not depend on which tip comes first.
        Assert.Equivalent(new[] { StringTable.SystemUI43, "a", "b" }, seen[..3], strict: true);
        // Two steps back must retrace the two steps forward, ending at the first text.
        Assert.Equal((seen[1], seen[0]), (seen[3], text.Value));
    }

    [Fact]
    public void ArrowKeysChangeLoadingTips()
    {
        GlobalResources.instance.tipsData.Fill(new TipsElement { id = 1, text = "a" }, new TipsElement { id = 2, text = "b" });
        FadeView.instance.Show();
        var window = LoadingWindow.Create();
        window.DisplayTips();
        Settle();
        var text = Part<Text>(window, "messageText");
        var first = text.Value;
        Tap(KeyCode.RightArrow);
        Step(90);
        Assert.NotEqual(first, text.Value);
        Tap(KeyCode.LeftArrow);
        Step(90);
        Assert.Equal(first, text.Value);
        GlobalResources.instance.tipsData.Clear();
    }

    [Fact]
    public void BackKeyDoesNotCloseWindowsBehindLoadingScreen()
    {
        var isLeft = false;
        // The callback tells whether the back key reached the menu behind the loading screen.
        MenuWindowBase.Create("Menu", UiWindowNameEnum.Unknown, () => isLeft = true);
        FadeView.instance.Show();
        var window = LoadingWindow.Create();
        Settle();
        Ui.NotifyBackKeyEvent();
        Assert.False(isLeft);
        window.Object.Destroy();
        FadeView.instance.Hide();
        // The window and the fade have to be gone before the key is sent again, or it would still
        // be held back.
        Settle();
        Ui.NotifyBackKeyEvent();
        Assert.True(isLeft);
    }
}

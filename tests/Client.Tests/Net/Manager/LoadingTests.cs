/// <summary>
/// Checks that NetManager passes its loading progress to the window once per frame and removes the
/// window with a short delay. The window comes from the static hook OpenLoadingWindow, which
/// Dispose sets back to one that opens none.
/// </summary>
public class LoadingTests : GameTest
{
    sealed class Window : Component, ILoadingWindow
    {
        public float Progress { get; private set; }
        public bool HasTips { get; private set; }

        public void SetMainProgress(float value) => Progress = value;
        public void DisplayTips() => HasTips = true;
        public void ChangeLogoToLoadingImage(LoadingImageData images) { }
    }

    public override void Dispose()
    {
        NetManager.OpenLoadingWindow = () => null;
        base.Dispose();
    }

    [Fact]
    public void LoadingBarFollowsProgressAndDisappearsWhenFull()
    {
        var window = new SceneObject("Loading").Add<Window>();
        NetManager.OpenLoadingWindow = () => window;
        var net = new SceneObject("Net").Add<NetManager>();
        net.CreateLoadingWindow(isMsg: true);
        // 2 of 8 gives 0.25. The later value 10 would give 1.25 and is limited to 1.
        net.progress_max = 8;
        net.progress_current = 2;
        GameLoop.Step();
        Assert.Equal((0.25f, true), (window.Progress, window.HasTips));
        net.progress_current = 10;
        GameLoop.Step();
        Assert.Equal(1, window.Progress);

        // The window outlives this call: it still exists after 0.1 seconds and is gone after 0.3.
        net.DestroyLoadingWindow();
        GameLoop.Step(0.1);
        Assert.True(window.Exists());
        GameLoop.Step(0.2);
        Assert.False(window.Exists());
    }
}

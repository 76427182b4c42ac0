/// <summary>
/// Checks how UIManager hides, pauses and closes the interface and who receives gamepad input. The
/// constructor links a manager to a fresh MainUI, makes it visible and lets one frame pass, so
/// tests start from a shown main screen. The visibility switches are static and outlive a test,
/// which is why Dispose turns them on again.
/// </summary>
public class UIManagerTests : WindowTest
{
    readonly UIManager _manager;
    readonly MainUI _screen;

    public UIManagerTests()
    {
        _manager = new SceneObject(nameof(UIManager)).Add<UIManager>();
        _screen = MainUI.Create();
        _manager.mainUI = _screen;
        UIManager.MainUIVisible = true;
        Step();
    }

    public override void Dispose()
    {
        UIManager.visibleForPause = true;
        UIManager.visibleForScreenshot = true;
        UIManager.MainUIVisible = true;
        base.Dispose();
    }

    [Fact]
    public void PauseHidesMainScreenRegardlessOfOtherSettings()
    {
        // The pause must win although the main screen is explicitly made visible afterwards.
        UIManager.visibleForPause = false;
        UIManager.MainUIVisible = true;
        Step();
        Assert.Equal((false, true), (_screen.active, _manager.pauseFilter.Object.Active));
        Tap(KeyCode.Escape);
        Assert.Equal((true, false), (_screen.active, _manager.pauseFilter.Object.Active));
    }

    [Fact]
    public void GamePausesWhenGamepadIsDisconnectedAndStaysPaused()
    {
        Input.DetachPad(0);
        Step(2);
        Assert.False(UIManager.visibleForPause);
        // Connecting the pad again must not end the pause by itself.
        Input.AttachPad(0);
        Step(2);
        Assert.False(UIManager.visibleForPause);
    }

    [Fact]
    public void ScreenshotHidesInterface()
    {
        var dialog = OkDialog.Create(null, "", "");
        UIManager.visibleForScreenshot = false;
        // The layers react at once, without a frame in between.
        Assert.False(Ui.GetLayerVisible(CanvasManager.Layer.Dialog) || Ui.GetLayerVisible(CanvasManager.Layer.MainUI));
        UIManager.visibleForScreenshot = true;
        Assert.True(Ui.GetLayerVisible(CanvasManager.Layer.Dialog) && dialog.Exists());
    }

    [Fact]
    public void MenuKeySwitchesGamepadBetweenMenuAndCharacter()
    {
        _screen.CreateExitButton(() => { });
        Tap(PadButton.Start);
        Assert.Equal((false, _screen.GetFirstFocusObject()), (_screen.controlPadEnable, Ui.eventSystem.Selected));
        // Hiding the main screen gives the pad back to the character and clears the selection.
        UIManager.MainUIVisible = false;
        Assert.Equal((true, null), (_screen.controlPadEnable, Ui.eventSystem.Selected));
    }

    /// <summary>
    /// With a lost connection, objects registered with true are closed and the others stay. Without
    /// one, both kinds are closed.
    /// </summary>
    [Theory]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void LostConnectionClosesOnlyWindowsThatNeedConnection(bool isLost, bool ordinaryStays, bool marketStays)
    {
        var ordinary = new SceneObject("ordinary");
        var market = new SceneObject("market");
        UIManager.AddDeleteUIObject(ordinary, false);
        UIManager.AddDeleteUIObject(market, true);
        UIManager.AllDeleteUIObject(isLost);
        // Destroyed objects are checked after a frame has passed.
        Step();
        Assert.Equal((ordinaryStays, marketStays), (ordinary.Exists(), market.Exists()));
    }

    [Fact]
    public void InterfaceResetClosesWindowsButKeepsMainScreen()
    {
        var window = SampleCachedWindow.Open();
        var dialog = OkDialog.Create(null, "", "");
        Settle();
        // The open window has switched the main screen off, so the last check proves that the
        // reset brings it back.
        Assert.False(_screen.active);
        _manager.AllUIDelete();
        Step();
        Assert.Equal((false, false, false), (window.Exists(), window.frameWindow.Exists(), dialog.Exists()));
        Assert.True(_screen.active);
    }
}

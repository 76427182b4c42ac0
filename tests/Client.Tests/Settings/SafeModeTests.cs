using static Config.GraphicConfig;

public class SafeModeTests : SettingsTest
{
    readonly ButterySafeModeWindow _window;
    readonly Camera _camera;

    public SafeModeTests()
    {
        _camera = new SceneObject("Main Camera").Add<Camera>();
        AudioMixer.Volume = 0.8f;
        _camera.Mask = 5;
        _window = ButterySafeModeWindow.Create();
        Step(2);
    }

    public override void Dispose()
    {
        AudioMixer.Volume = 1;
        Device.Main = new();
        base.Dispose();
    }

    void Swipe(params float[] places)
    {
        Input.MoveMouse(new(400, 500));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Assert.Equal(60, Clock.TargetFrameRate);
        foreach (var place in places)
        {
            Input.MoveMouse(new(400 + place * 1920, 500));
            Step();
        }
        Input.SetKey(KeyCode.Mouse0, false);
        Step(2);
    }

    [Fact]
    public void BatterySavingModeEndsOnlyAfterLongSwipe()
    {
        Assert.Equal((15, 0, 0, DrawScopeType.Nobody),
            (Clock.TargetFrameRate, AudioMixer.Volume, _camera.Mask, Live.graphicConfig.drawScope_Effect));
        Swipe(0.05f, 0.18f);
        Swipe(-0.1f, -0.2f);
        Assert.True(_window.Exists());
        Assert.Equal(15, Clock.TargetFrameRate);

        var isBack = false;
        _window.onFinishEvent.Add(() => isBack = true);
        Swipe(0.05f, 0.12f, 0.22f);
        Assert.Equal((false, true), (_window.Exists(), isBack));
        Assert.Equal((60, 0.8f, 5, DrawScopeType.All),
            (Clock.TargetFrameRate, AudioMixer.Volume, _camera.Mask, Live.graphicConfig.drawScope_Effect));
    }

    [Fact]
    public void BatterySavingModeDarkensUntilTouched()
    {
        Step(11 * 60);
        Assert.True(_window.isCurrentDarkScreenBrightness);
        Swipe(0.01f);
        Assert.False(_window.isCurrentDarkScreenBrightness);
        Tap(KeyCode.Escape);
        Assert.False(_window.Exists());
    }

    [Theory]
    [InlineData(-1, false, "100％")]
    [InlineData(0.57f, false, "57％")]
    [InlineData(0.5f, true, "50％(charging)")]
    public void BatterySavingModeShowsBatteryLevel(float level, bool isCharging, string text)
    {
        StringTable.SetStringTable(StringTable.TableData.SafeButteryModeUI05, "charging");
        Device.Main.BatteryLevel = level;
        Device.Main.IsCharging = isCharging;
        Step();
        Assert.Equal(text, Part<Text>(_window, "butteryTextLabel").Value);
    }
}

/// <summary>
/// Drives countdowns and timers with GameLoop.Step, so simulated seconds pass without real waiting.
/// The tests cover a plain remaining time, a timer component and a label that shows the time left
/// below its own text.
/// </summary>
public class CountdownTests : GameTest
{
    [Fact]
    public void CountdownToPastTimeIsZero()
    {
        var rest = new RestTime();
        var now = new DateTime(2030, 1, 1);
        rest.SetRestTime(now.AddSeconds(-5), now);
        Assert.Equal(TimeSpan.Zero, rest.rest_time);
        rest.SetRestTime(now.AddSeconds(5), now);
        GameLoop.Step(2);
        Assert.Equal(3, rest.rest_time.TotalSeconds, 3);
    }

    [Theory]
    [InlineData(true, 0, 1)]
    [InlineData(false, 1, 3)]
    public void TimerRunsActionOnceOrRepeatedly(bool isOnce, double interval, int runs)
    {
        var count = 0;
        var timer = new SceneObject("timer").Add<ActionTimer>();
        timer.is_once = isOnce;
        timer.interval = TimeSpan.FromSeconds(interval);
        timer.action = () => count++;
        // Seven half-second steps make 3.5 seconds, so a repeating one-second timer runs at 1, 2
        // and 3. The single-run timer fires once and then removes itself.
        for (var i = 0; i < 7; i++)
            GameLoop.Step(0.5);
        Assert.Equal(runs, count);
        Assert.Equal(isOnce, !timer.Exists());
    }

    [Fact]
    public void CountdownLabelReturnsToOriginalTextAtEnd()
    {
        StringTable.SetStringTable(StringTable.TableData.GuildRoomUI145, "{0} min");
        StringTable.SetStringTable(StringTable.TableData.GuildRoomUI135, "{0} h");
        var label = new SceneObject("label", isUi: true).Add<Text>();
        label.Value = "Tree";
        var isOver = false;
        var display = label.Object.Add<AddRestTimeTextDisplay>();
        display.callback = () => isOver = true;
        display.SetRestTime(TimeSpan.FromMinutes(90));
        GameLoop.Step(0);
        // The label shows whole units above the exact value: 90 minutes reads 2 h, and 59 minutes
        // reads 60 min.
        Assert.Equal("Tree\n2 h", label.Value);
        display.SetRestTime(TimeSpan.FromMinutes(59));
        GameLoop.Step(0);
        Assert.Equal("Tree\n60 min", label.Value);
        // 3600 seconds exceed the 59 minutes (3540 seconds) left, so the callback runs and the
        // component disappears.
        GameLoop.Step(3600);
        Assert.Equal(("Tree", true, false), (label.Value, isOver, display.Exists()));
        StringTable.WordingDataDictionary.Clear();
    }
}

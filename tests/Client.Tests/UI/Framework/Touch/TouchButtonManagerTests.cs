/*
 * Checks the button and analog states that TouchButtonManager keeps statically, which is why they
 * are reset before and after each test.
 */
using static TouchButtonManager;

public sealed class TouchButtonManagerTests : IDisposable
{
    public TouchButtonManagerTests() => Reset();

    public void Dispose() => Reset();

    [Fact]
    public void TouchButtonsReportPressHoldAndRelease()
    {
        var seen = new List<(bool, bool, bool)>();
        foreach (var isHeld in new[] { true, true, false, false })
        {
            if (isHeld)
                SetNow((int)ButtonType.ShortCut3);
            // A button counts as held if SetNow was called before the refresh. On marks the first
            // such frame, Press the following ones and Off the first frame without it.
            ButtonRefresh();
            seen.Add((On(3), Press(3), Off(3)));
            Assert.False(On(4) || Press(4) || Off(4));
        }
        Assert.Equal([(true, false, false), (false, true, false), (false, false, true), (false, false, false)], seen);
    }

    [Fact]
    public void ThreeAnalogInputsKeepSeparateValues()
    {
        for (var i = -1; i < 5; i++)
            SetAnalogData(i, new(i, 1));
        // The refresh clears input 1, while 0 and 2 keep their values. Indices -1, 3 and 4 are
        // ignored and read as zero.
        AnalogRefresh(1);
        Assert.Equal([Vector2.Zero, new(0, 1), Vector2.Zero, new(2, 1), Vector2.Zero, Vector2.Zero], Enumerable.Range(-1, 6).Select(GetAnalogData));
    }
}

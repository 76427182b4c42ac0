/*
 * Feeds TouchDetector with finger positions and compares the reported events as text. Finger sets
 * a touch, runs a frame and then calls Update, because the test drives the detector itself. Move
 * builds a whole gesture from this. The last test checks the direction and angle calculation of
 * TouchInfo without a detector.
 */
using Engine.Tests.Ui;

public class TouchDetectorTests : UiTest
{
    readonly TouchDetector _detector;
    readonly List<string> _events = [];

    public TouchDetectorTests()
    {
        Screen.Main.Resize(1080, 1920);
        Input.TouchSupported = true;
        // The detector is created while touch is reported as supported, and the setting is turned
        // off again right after. The screen has its size before that, as the thresholds depend on
        // it.
        _detector = new();
        Input.TouchSupported = false;
        _detector.onTouchStart.Add(t => _events.Add($"start {t.touchId}"));
        _detector.onTouchEnd.Add(t => _events.Add($"end {t.touchDistance}"));
        _detector.onDragBegin.Add(d => _events.Add($"begin {d.dragDirection4}"));
        _detector.onDragEnd.Add(d => _events.Add($"dragged {d.dragDistance}"));
        _detector.onFlick.Add(f => _events.Add($"flick {f.flickDirection4} {f.flickIsHorizontal} {f.currentSpeed:0}"));
    }

    void Finger(int id, TouchPhase phase, float x)
    {
        Input.SetFinger(id, phase, new(x, 100));
        Step();
        _detector.Update();
    }

    void Move(int id, params float[] places)
    {
        Finger(id, TouchPhase.Began, places[0]);
        foreach (var x in places[1..])
            Finger(id, TouchPhase.Moved, x);
        // The finger lifts 20 pixels beyond the last place, so the reported distances are 20
        // longer than the places suggest.
        Finger(id, TouchPhase.Ended, places[^1] + 20);
    }

    /// <summary>
    /// The width of 1080 gives the speed limit, and a tenth of it the distance.
    /// </summary>
    [Fact]
    public void TouchThresholdsFollowScreenSize() => Assert.Equal((108f, 1080f), (_detector.flickEnableDistance, _detector.flickEnableSpeed));

    // The last step of each movement is 20 pixels long. A movement counts as fast from 18 pixels per frame on.
    [Theory]
    [InlineData(new float[] { 0, 50, 100 }, "start 0|begin Left|end 120|dragged 120")]
    [InlineData(new float[] { 0, 50, 100, 150 }, "start 0|begin Left|end 170|dragged 170|flick Right True 1200")]
    [InlineData(new float[] { 0, 50, 100, 150, 160 }, "start 0|begin Left|end 180|dragged 180")]
    [InlineData(new float[] { 500, 400, 300, 200 }, "start 0|begin Right|end 280|dragged 280|flick Left True 1200")]
    public void OnlyFastMovementUntilReleaseCountsAsFlick(float[] places, string expected)
    {
        // Twenty pixels per frame are 1200 per second at 60 frames. In the third case the slow
        // step of 10 pixels before release prevents the flick. A drag to the right begins as Left,
        // while its flick is named Right.
        Move(0, places);
        Assert.Equal(expected.Split('|'), _events);
    }

    [Fact]
    public void TapIsNotTreatedAsDrag()
    {
        Finger(0, TouchPhase.Began, 0);
        Finger(0, TouchPhase.Moved, 10);
        Finger(0, TouchPhase.Ended, 10);
        Assert.Equal(["start 0", "end 10"], _events);
    }

    [Fact]
    public void OnlyOneFingerIsTrackedAtATime()
    {
        Finger(3, TouchPhase.Began, 0);
        Finger(4, TouchPhase.Began, 500);
        Finger(3, TouchPhase.Ended, 0);
        // Finger 4 went down while finger 3 was tracked, so it stays ignored even after finger 3
        // has lifted.
        Finger(4, TouchPhase.Moved, 700);
        Finger(4, TouchPhase.Ended, 700);
        Finger(5, TouchPhase.Began, 0);
        Assert.Equal(["start 3", "end 0", "start 5"], _events);
    }

    /// <summary>
    /// Positive X gives Left, and equal parts count as vertical. The angle is measured from the
    /// negative X axis without a sign: for 2, 1 it is 180 - 26.57 = 153.43.
    /// </summary>
    [Theory]
    [InlineData(0, 0, TouchInfo.Dir4.None, 0)]
    [InlineData(0, 2, TouchInfo.Dir4.Up, 90)]
    [InlineData(1, 1, TouchInfo.Dir4.Up, 135)]
    [InlineData(1, -1, TouchInfo.Dir4.Down, 135)]
    [InlineData(2, 1, TouchInfo.Dir4.Left, 153.43)]
    [InlineData(-2, 0, TouchInfo.Dir4.Right, 0)]
    public void TouchMovementGivesDirectionAndAngle(float x, float y, TouchInfo.Dir4 direction, float angle)
    {
        Assert.Equal(direction, TouchInfo.CalcDir(new(x, y, 0)));
        Assert.Equal(angle, TouchInfo.CalcAngle(new(x, y, 0)), 0.01f);
    }
}

namespace Engine.Tests;

public class ClockTests : EngineTest
{
    [Fact]
    public void ComputerSleepDoesNotCountForTimeouts()
    {
        var time = 0.0;
        Clock.Follow(() => time, Clock.LocalTime);
        Step(0.02);
        var silence = Stopwatch.StartNew();
        // The game's clock counts the whole duration of a slow frame, but not the time in which the machine sleeps.
        Step(3);
        Assert.Equal(3, silence.ElapsedSeconds, 3);
        Step(7200);
        Step(0.02);
        Assert.InRange(silence.ElapsedSeconds, 3, 3.1);
        Assert.Equal(Clock.Real, Clock.Now, 6);

        void Step(double seconds)
        {
            time += seconds;
            GameLoop.Step(Clock.NextDelta());
        }
    }

    [Fact]
    public void GameContinuesImmediatelyAfterComputerSleep()
    {
        var time = 0.0;
        Clock.Follow(() => time, Clock.LocalTime);
        foreach (var seconds in new[] { 0, 0.001, 0.03, 7200, 0.001 })
        {
            time += seconds;
            GameLoop.Step(Clock.NextDelta());
            var wait = Clock.UntilNextFrame();
            Assert.InRange(wait, 0, 1.0 / Clock.TargetFrameRate);
            time += wait;
        }
    }
}

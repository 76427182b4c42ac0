namespace Engine.Tests.Drawing;

public class AutoQualityTests : EngineTest
{
    /// <summary>Draws for some seconds on a machine that needs this long for the whole picture and less for a simpler one.</summary>
    static int ChangesIn(double seconds, double wholePicture)
    {
        var (changes, before) = (0, Graphics.Quality);
        while (seconds > 0)
        {
            var quality = Graphics.Quality;
            var frame = wholePicture * quality.Samples * (quality.Scale * quality.Scale * 0.7 + 0.3) / 4;
            AutoQuality.Note(frame);
            seconds -= Math.Max(frame, 1 / 60.0);
            if (Graphics.Quality != before)
                (changes, before) = (changes + 1, Graphics.Quality);
        }
        return changes;
    }

    [Fact]
    public void AFastMachineKeepsTheWholePicture()
    {
        AutoQuality.Start(hasGraphicsCard: true);
        Assert.Equal(0, ChangesIn(60, wholePicture: 0.016));
        Assert.Same(DrawQuality.High, Graphics.Quality);
    }

    [Theory]
    [InlineData(0.06)]
    [InlineData(0.2)]
    [InlineData(0.4)]
    public void ASlowOneGoesDownWithinTwoSecondsAndStaysThere(double wholePicture)
    {
        AutoQuality.Start(hasGraphicsCard: true);
        Assert.InRange(ChangesIn(2, wholePicture), 1, 3);
        Assert.InRange(ChangesIn(300, wholePicture), 0, 8);
        Assert.InRange(ChangesIn(60, wholePicture), 0, 1);
    }

    [Fact]
    public void ComesBackWhenTheWorkGetsLess()
    {
        AutoQuality.Start(hasGraphicsCard: false);
        Assert.Same(DrawQuality.Plain, Graphics.Quality);
        ChangesIn(5, wholePicture: 0.3);
        Assert.True(Graphics.Quality.Scale < 1);
        ChangesIn(60, wholePicture: 0.02);
        Assert.Same(DrawQuality.Plain, Graphics.Quality);
    }

    [Fact]
    public void LeavesAloneWhatThePlayerChose()
    {
        AutoQuality.Start(hasGraphicsCard: true);
        AutoQuality.IsOn = false;
        Graphics.Quality = DrawQuality.High;
        Assert.Equal(0, ChangesIn(20, wholePicture: 0.5));
    }
}

namespace Engine.Tests.Drawing;

public class AutoQualityTests : EngineTest
{
    /// <summary>Puts an object in front of the camera, because the drawing quality is only adjusted while the 3D world is drawn.</summary>
    public AutoQualityTests()
    {
        Graphics.Start(new CountingDevice());
        new SceneObject("camera").Add<Camera>();
        GameLoop.Step();
    }

    /// <summary>A simulated machine: the seconds that it needs for the vertices and for the pixels of a frame in full quality.</summary>
    readonly record struct Machine(double Corners, double Pixels)
    {
        public double Prepares => Corners * (Graphics.Quality.Detail * 0.6 + 0.4);
        public double Takes => Prepares + Pixels * Graphics.Quality.Samples / 4 * Graphics.Quality.Scale * Graphics.Quality.Scale;
    }

    static int ChangesIn(double seconds, Machine machine, double rest = 0.001)
    {
        var changes = 0;
        var before = Graphics.Quality;
        while (seconds > 0)
        {
            var takes = machine.Takes;
            var prepares = machine.Prepares;
            if (Screen.Main.VerticalSync)
                takes = Math.Ceiling((takes + rest) * Screen.Main.RefreshRate) / Screen.Main.RefreshRate - rest;
            AutoQuality.Note(rest, takes, prepares);
            seconds -= Math.Max(takes + rest, 1 / 60.0);
            if (Graphics.Quality != before)
            {
                changes = changes + 1;
                before = Graphics.Quality;
            }
        }
        return changes;
    }

    static void Go(string place)
    {
        Scenes.Define(place, () => new SceneObject("camera").Add<Camera>());
        Scenes.Load(place);
        GameLoop.Step();
        GameLoop.Step();
    }

    [Fact]
    public void FastMachineKeepsFullDrawingQuality()
    {
        AutoQuality.Start(hasGraphicsCard: true);
        Assert.Equal(0, ChangesIn(60, new(0.005, 0.010)));
        Assert.Same(DrawQuality.High, Graphics.Quality);
    }

    [Fact]
    public void SlowDisplayDoesNotLowerDrawingQuality()
    {
        var before = Screen.Main;
        Screen.Main = new Screen { VerticalSync = true, RefreshRate = 50 };
        AutoQuality.Start(hasGraphicsCard: true);
        Assert.Equal(0, ChangesIn(20, new(0.004, 0.015)));
        Screen.Main = before;
    }

    [Theory]
    [InlineData(true, 0.005, 0.060)]
    [InlineData(true, 0.010, 0.150)]
    [InlineData(false, 0.005, 0.080)]
    [InlineData(false, 0.025, 0.002)]
    [InlineData(false, 0.015, 0.100)]
    public void SlowMachineReaches60FramesWithoutNeedlessQualityLoss(bool hasGraphicsCard, double corners, double pixels)
    {
        var machine = new Machine(corners, pixels);
        AutoQuality.Start(hasGraphicsCard);
        Assert.InRange(ChangesIn(4, machine), 1, 6);
        Assert.InRange(machine.Takes, 0, 1 / 60.0);
        ChangesIn(60, machine);
        Assert.InRange(machine.Takes, 0.012, 1 / 60.0);
        Assert.InRange(ChangesIn(300, machine), 0, 12);
    }

    [Theory]
    [InlineData(false, 0.033)]
    [InlineData(true, 0.017)]
    public void QualityThatIsTooSlowIsTriedLessAndLessOften(bool hasVerticalSync, double pixels)
    {
        Screen.Main = new Screen { VerticalSync = hasVerticalSync };
        AutoQuality.Start(hasGraphicsCard: true);
        var card = new Machine(0.003, pixels);
        ChangesIn(60, card);
        Assert.InRange(ChangesIn(300, card), 0, 12);
    }

    [Fact]
    public void LookingAroundDoesNotChangeDrawingQualityForever()
    {
        AutoQuality.Start(hasGraphicsCard: true);
        var changes = 0;
        for (var i = 0; i < 60; i++)
        {
            var now = ChangesIn(5, new(0.003, i % 2 == 0 ? 0.011 : 0.017));
            changes += i < 12 ? 0 : now;
        }
        Assert.InRange(changes, 0, 12);
        ChangesIn(150, new(0.003, 0.008));
        Assert.Same(DrawQuality.High, Graphics.Quality);
    }

    [Fact]
    public void DrawingQualityIsReducedWhereMostTimeIsSpent()
    {
        AutoQuality.Start(hasGraphicsCard: false);
        ChangesIn(10, new(0.025, 0.002));
        Assert.InRange(Graphics.Quality.Scale, 0.9f, 1);
        Assert.InRange(Graphics.Quality.Detail, 0, 0.4f);

        AutoQuality.Start(hasGraphicsCard: false);
        ChangesIn(10, new(0.004, 0.100));
        Assert.Equal(DrawQuality.Plain.Detail, Graphics.Quality.Detail);
        Assert.InRange(Graphics.Quality.Scale, 0.5f, 0.8f);
    }

    [Fact]
    public void DrawingQualityRecoversWhenLoadDecreases()
    {
        AutoQuality.Start(hasGraphicsCard: false);
        ChangesIn(5, new(0.030, 0.200));
        Assert.True(Graphics.Quality.Scale < 1);
        ChangesIn(60, new(0.003, 0.010));
        Assert.Equal(DrawQuality.Plain, Graphics.Quality);
    }

    [Fact]
    public void LoadingDoesNotLowerDrawingQuality()
    {
        AutoQuality.Start(hasGraphicsCard: false);
        Assert.Equal(0, ChangesIn(10, new(0.060, 0.100), rest: 0.1));
    }

    [Fact]
    public void DrawingQualityOfVisitedSceneIsRestored()
    {
        AutoQuality.Start(hasGraphicsCard: false);
        Go("town");
        ChangesIn(10, new(0.005, 0.100));
        var town = Graphics.Quality;
        Go("field");
        ChangesIn(60, new(0.003, 0.010));
        Assert.NotEqual(town, Graphics.Quality);
        Go("town");
        ChangesIn(0.1, new(0.005, 0.100));
        Assert.Equal(town, Graphics.Quality);
    }

    [Fact]
    public void AutomaticQualityRespectsPlayerSetting()
    {
        AutoQuality.Start(hasGraphicsCard: true);
        AutoQuality.IsOn = false;
        Graphics.Quality = DrawQuality.High;
        Assert.Equal(0, ChangesIn(20, new(0.1, 0.5)));
    }
}

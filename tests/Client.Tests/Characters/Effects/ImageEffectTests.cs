/// <summary>
/// Checks full-screen effects that are components on the main camera. The static SetBegin and
/// SetFinish calls attach, change or remove them, and the values are read from the camera after a
/// game step. The constructor replaces the shared screen and sets its size, which the position test
/// depends on.
/// </summary>
public class ImageEffectTests : GameTest
{
    public ImageEffectTests()
    {
        Screen.Main = new();
        Screen.Main.Resize(1281, 1000);
        new SceneObject("camera") { Tag = Camera.MainTag }.Add<Camera>();
    }

    public override void Dispose()
    {
        base.Dispose();
        Screen.Main = new();
        GC.SuppressFinalize(this);
    }

    static T On<T>() where T : Component => Camera.Main!.Get<T>()!;

    [Fact]
    public void ScreenEffectChangesGraduallyToFinalValue()
    {
        // Over one second the value rises from 0 to 5. Twelve steps of 0.1 pass the end, and no
        // whole number may be skipped. The sepia effect below has a duration of 0 and reaches its
        // final value in one step.
        ImageEffectBlur.SetBegin(1, 0, 5);
        var seen = new List<int>();
        for (var i = 0; i < 12; i++)
        {
            GameLoop.Step(0.1);
            seen.Add(On<ImageEffectBlur>().Iteration);
        }
        Assert.Equal([0, 1, 2, 3, 4, 5], seen.Distinct());
        ImageEffectSepiaTone.SetBegin(0, 0, 0.7f);
        GameLoop.Step();
        Assert.Equal(0.7f, On<ImageEffectSepiaTone>().Fade);
        ImageEffectBlur.SetFinish();
        GameLoop.Step();
        Assert.Null(Camera.Main!.Get<ImageEffectBlur>());
        Assert.NotNull(Camera.Main!.Get<ImageEffectSepiaTone>());
    }

    [Fact]
    public void ScreenEffectPositionsAreRelativeToScreenSize()
    {
        ImageEffectSwirl.SetBegin(1, 0.5f, 0, 1);
        ImageEffectHole.SetBegin(0, 0.5f, 0.25f, 0, 0.1f, 0, 0.2f);
        GameLoop.Step();
        Assert.Equal((new Vector4(640, 500, 0, 0), 500), (On<ImageEffectSwirl>().Center, On<ImageEffectSwirl>().Radius));
        // Sizes are fractions of the height of 1000. The vertical position is counted from the
        // opposite edge: 0.25 becomes 1000 - 250 = 750.
        Assert.Equal((750, 100, 200), (On<ImageEffectHole>().Center.Y, On<ImageEffectHole>().InSize, On<ImageEffectHole>().OutSize));
    }
}

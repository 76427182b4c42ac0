/// <summary>Base class for sound tests.</summary>
public abstract class SoundTest : WindowTest
{
    readonly SoundFolder _folder;

    protected SoundTest()
    {
        // Resets the bundle manager and redirects the program folder before the scene manager is
        // created.
        _folder = new();
        new SceneObject("scene").Add<SceneManager>();
    }

    protected static SoundManager Sounds => SceneManager.soundManager;

    protected void Record(string path, int seconds = 1) => _folder.Record(path, seconds);

    protected static void Wait(double seconds)
    {
        // Comparing with 0.001 instead of zero keeps rounding errors of the repeated subtraction
        // from adding a step.
        for (var rest = seconds; rest > 0.001; rest -= 0.05)
            GameLoop.Step(0.05);
    }

    public override void Dispose()
    {
        base.Dispose();
        _folder.Dispose();
        GC.SuppressFinalize(this);
    }
}

using System.Runtime.CompilerServices;

/// <summary>
/// Base class for tests with the complete user interface on a screen of 1920 x 1080, and with the windows of content/ui. Buttons are
/// pressed by mouse, keys and gamepad.
/// </summary>
public abstract class WindowTest : GameTest
{
    protected static CanvasManager Ui => CanvasManager.instance;

    protected WindowTest()
    {
        Screen.Main.Resize(1920, 1080);
        GameLoop.Add(Phase.Input, Input.Sample);
        GameWindows.Load();
        Templates.Folder = Path.Combine(Repository(), "content/ui");
        Input.AttachPad(0);
        Assert.NotNull(Ui);
        // A gamepad is connected, but the simulated player begins with the mouse.
        Tap(KeyCode.Mouse0);
    }

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step();
    }

    /// <summary>Waits until a window has faded in, or has faded out and was destroyed.</summary>
    protected static void Settle() => Step(20);

    protected static void Tap(KeyCode key)
    {
        Input.SetKey(key, true);
        Step();
        Input.SetKey(key, false);
        Step();
    }

    protected static void Tap(PadButton button)
    {
        Input.SetPad(0, button, true);
        Step();
        Input.SetPad(0, button, false);
        Step();
    }

    protected static void Tap(PadAxis axis, float value)
    {
        Input.SetPad(0, axis, value);
        Step();
        Input.SetPad(0, axis, 0);
        Step();
    }

    protected static void Click(Component on) => Click(Center(on));

    protected static void Click(Vector2 at)
    {
        Input.MoveMouse(at);
        Step();
        Tap(KeyCode.Mouse0);
    }

    protected static Vector2 Center(Component thing)
    {
        var rect = thing.Object.Rect;
        return ScreenSpace.FromWorld(rect.ToWorld(new(rect.Area.Center, 0)), thing.Object.GetAbove<Canvas>()!.Camera);
    }

    protected static T Part<T>(Component window, string name) where T : Component =>
        window.Object.FindDeep(name)?.Get<T>() ?? throw new ArgumentException($"'{window.Object.Name}' has no part '{name}' with {typeof(T).Name}.");

    /// <summary>Waits for a dialog and presses one of its buttons.</summary>
    protected static void Answer<T>(string button) where T : UIPanel
    {
        Settle();
        Click(Part<Button>(Scenes.FindComponent<T>()!, button));
        Settle();
    }

    static string Repository([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../.."));
}

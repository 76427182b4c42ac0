namespace Engine.Tests.Ui;

/// <summary>
/// Base class for user interface tests with mouse, touch and keys. The canvas has 1920 x 1080 units, and the screen as many pixels.
/// </summary>
public abstract class UiTest : EngineTest
{
    protected readonly Canvas Canvas;
    protected readonly EventSystem Events;

    protected UiTest()
    {
        Screen.Main.Resize(1920, 1080);
        GameLoop.Add(Phase.Input, Input.Sample);
        var root = new SceneObject("canvas", isUi: true);
        root.Add<CanvasScaler>();
        Canvas = root.Add<Canvas>();
        Events = new SceneObject("events").Add<EventSystem>();
        Events.Object.Add<PointerModule>();
    }

    /// <summary>Creates a rectangle whose lower left corner is at the given pixel.</summary>
    protected SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var thing = new SceneObject(name, parent ?? Canvas.Object, isUi: true);
        var rect = thing.Rect;
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.Zero;
        rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new(x, y);
        rect.SizeDelta = new(width, height);
        return thing;
    }

    protected T Control<T>(string name, float x, float y, float width = 100, float height = 50, SceneObject? parent = null) where T : Selectable, new()
    {
        var thing = Box(name, x, y, width, height, parent);
        thing.Add<Image>();
        return thing.Add<T>();
    }

    protected static void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Step();
    }

    protected static void Click(float x, float y)
    {
        Input.MoveMouse(new(x, y));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
    }

    /// <summary>Presses at one position, moves to another one in steps, and releases.</summary>
    protected static void Pull(Vector2 from, Vector2 to, int frames = 5)
    {
        Input.MoveMouse(from);
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Input.MoveMouse(Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
    }

    protected static void Tap(KeyCode key)
    {
        Input.SetKey(key, true);
        Step();
        Input.SetKey(key, false);
        Step();
    }

    /// <summary>Presses with a finger, rests, moves in steps and lifts the finger.</summary>
    protected static void Swipe(Vector2 from, Vector2 way = default, double rest = 0)
    {
        Input.SetFinger(0, TouchPhase.Began, from);
        Step();
        if (rest > 0)
            GameLoop.Step(rest);
        for (var i = 1; i <= 6; i++)
        {
            Input.SetFinger(0, TouchPhase.Moved, from + way * i / 6);
            Step();
        }
        Input.SetFinger(0, TouchPhase.Ended, from + way);
        Step();
    }
}

namespace Engine;

/// <summary>
/// Buttons of game pads, named after their position on most of them, because their labels differ between makers. Where the letters A, B, X and
/// Y have other positions, the letter decides.
/// </summary>
public enum PadButton { South, East, West, North, LeftShoulder, RightShoulder, Back, Start, LeftStick, RightStick }

/// <summary>
/// Axes of game pads. Sticks are positive to the right and downwards, the directional pad to the right and upwards. Both triggers share one
/// axis, on which the left one is negative.
/// </summary>
public enum PadAxis { LeftX, LeftY, Triggers, RightX, RightY, CrossX, CrossY }

public static partial class Input
{
    /// <summary>Name of a game pad whose buttons show a cross, a circle, a square and a triangle.</summary>
    public const string PadWithCross = "Cross";

    /// <summary>Name of a game pad that has a plus and a minus in place of START and BACK.</summary>
    public const string PadWithPlus = "Plus";

    const int PadButtonCount = 20;

    static readonly string[] AxisNames =
        ["1_X axis", "1_Y axis", "1_3rd axis", "1_4th axis", "1_5th axis", "1_6th axis", "1_7th axis", "1_8th axis", "1_9th axis", "1_10th axis"];
    static readonly Dictionary<string, int> AxisIndex = AxisNames.Select((name, i) => (name, i)).ToDictionary(x => x.name, x => x.i);
    static readonly Dictionary<string, KeyCode> ButtonKeys =
        Enumerable.Range(0, PadButtonCount).ToDictionary(i => $"joystick 1 button {i}", i => KeyCode.JoystickButton0 + i);

    static readonly float[] AxisValues = new float[AxisNames.Length];
    /// <summary>Axes that were pushed or released in this frame.</summary>
    static readonly bool[] TurnedAxes = new bool[AxisNames.Length];
    static readonly List<int> Pads = [];
    static readonly List<string> PadNames = [];

    /// <summary>Names of all connected game pads; only the first one controls the game.</summary>
    public static IReadOnlyList<string> JoystickNames => PadNames;

    /// <summary>
    /// Value of a named axis, such as "1_X axis" or "Mouse ScrollWheel". For a button, such as "joystick 1 button 0", it is 0 or 1.
    /// </summary>
    public static float GetAxis(string name) =>
        AxisIndex.TryGetValue(name, out var axis) ? AxisValues[axis]
        : name == "Mouse ScrollWheel" ? Scroll.Y
        : GetButton(name) ? 1 : 0;

    /// <summary>Whether the button with this name is held down.</summary>
    public static bool GetButton(string name) => IsHeld(ButtonKeys.GetValueOrDefault(name));

    /// <summary>Whether the button with this name was pressed in this frame.</summary>
    public static bool GetButtonDown(string name) => WentDown(ButtonKeys.GetValueOrDefault(name));

    /// <summary>Whether the button with this name was released in this frame.</summary>
    public static bool GetButtonUp(string name) => WentUp(ButtonKeys.GetValueOrDefault(name));

    /// <summary>Whether a button of the first game pad was pressed in this frame.</summary>
    public static bool WentDown(PadButton button) => WentDown(KeyCode.JoystickButton0 + (int)button);

    /// <summary>Reports that a game pad was connected.</summary>
    public static void AttachPad(int pad, string name = "") => Waiting.Enqueue(new(InputKind.PadAttached, pad, Text: name));

    /// <summary>Reports that a game pad was disconnected; its pressed buttons count as released.</summary>
    public static void DetachPad(int pad) => Waiting.Enqueue(new(InputKind.PadDetached, pad));

    /// <summary>Reports that a game pad button was pressed or released.</summary>
    public static void SetPad(int pad, PadButton button, bool down) =>
        Waiting.Enqueue(new(InputKind.PadButton, pad, (int)KeyCode.JoystickButton0 + (int)button, down));

    /// <summary>Reports the position of a game pad's stick, triggers or directional pad, from -1 to 1.</summary>
    public static void SetPad(int pad, PadAxis axis, float value) =>
        Waiting.Enqueue(new(InputKind.PadAxis, pad, (int)axis, Value: Math.Clamp(value, -1, 1)));

    static void ApplyPad(in InputEvent e)
    {
        var index = Pads.IndexOf(e.Id);
        switch (e.Kind)
        {
            case InputKind.PadAttached when index < 0:
                Pads.Add(e.Id);
                PadNames.Add(e.Text!);
                break;
            case InputKind.PadDetached when index >= 0:
                Pads.RemoveAt(index);
                PadNames.RemoveAt(index);
                if (index == 0)
                    ReleasePad();
                break;
            case InputKind.PadButton when index == 0:
                Change(e.Code, e.Flag);
                break;
            case InputKind.PadAxis when index == 0:
                if (IsTurn(e))
                {
                    TurnedAxes[e.Code] = true;
                    LeaveMouse();
                }
                AxisValues[e.Code] = e.Value;
                break;
        }
    }

    /// <summary>Whether this event moves an axis past half of its range, or back.</summary>
    static bool IsTurn(in InputEvent e) => MathF.Round(AxisValues[e.Code]) != MathF.Round(e.Value);

    static void ReleasePad()
    {
        Array.Clear(AxisValues);
        for (var i = 0; i < PadButtonCount; i++)
            Change((int)KeyCode.JoystickButton0 + i, false);
    }
}

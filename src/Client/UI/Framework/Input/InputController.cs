/*
 * Represents keys, pad buttons and axis directions as InputSource objects that are polled in the
 * same way and can be stored as text. axesMap gives each InputAxisName the name by which Input
 * knows it, its kind and its default threshold. InputDetector compares two successive readings of
 * these inputs, then checks the keys, and returns a matching source. Save writes a source as
 * comma-separated fields, and Load rebuilds it. Keys and buttons query Input directly, but an axis
 * knows only what its Update has read, so Update must run once per frame before its state is used.
 */
using System.Globalization;

/// <summary>
/// All inputs (keys, buttons and axes) that can be assigned to actions. The stored key configuration identifies them by these enum values.
/// </summary>
public static class InputController
{
    public enum InputSourceType { Keyboard = 1, Button, Axis }

    /// <summary>
    /// The values are stored as IDs and also serve as indexes into the detector's arrays, so they
    /// must keep their order and run from 0 without gaps: Button0 is 0, Axis1 is 20 and MouseScroll
    /// is 30.
    /// </summary>
    public enum InputAxisName
    {
        Button0, Button1, Button2, Button3, Button4, Button5, Button6, Button7, Button8, Button9,
        Button10, Button11, Button12, Button13, Button14, Button15, Button16, Button17, Button18, Button19,
        Axis1, Axis2, Axis3, Axis4, Axis5, Axis6, Axis7, Axis8, Axis9, Axis10,
        MouseScroll,
    }

    public readonly record struct PadAxisInfo(string keyName, InputSourceType type, float defaultThreshold);

    public const float DefaultThreshold = 0.2f;

    /// <summary>
    /// Buttons use their own number in the name, while axes index AxisNames by their distance from
    /// Axis1: Axis3 is 22 - 20 = 2, "1_3rd axis".
    /// </summary>
    public static readonly Dictionary<InputAxisName, PadAxisInfo> axesMap = Enum.GetValues<InputAxisName>().ToDictionary(name => name, name => name switch
    {
        < InputAxisName.Axis1 => new PadAxisInfo($"joystick 1 button {(int)name}", InputSourceType.Button, DefaultThreshold),
        InputAxisName.MouseScroll => new("Mouse ScrollWheel", InputSourceType.Axis, 0),
        _ => new(AxisNames[name - InputAxisName.Axis1], InputSourceType.Axis, DefaultThreshold),
    });

    /// <summary>
    /// Must not become a static field at this place: the initializer of axesMap runs first and
    /// would find it null.
    /// </summary>
    static string[] AxisNames =>
    [
        "1_X axis", "1_Y axis", "1_3rd axis", "1_4th axis", "1_5th axis",
        "1_6th axis", "1_7th axis", "1_8th axis", "1_9th axis", "1_10th axis",
    ];

    /// <summary>
    /// Detects which key, button or axis the player presses. The window in which players assign keys to actions uses this.
    /// </summary>
    public sealed class InputDetector
    {
        const float PressedFrom = 0.5f, LeastChange = 0.05f;

        readonly InputAxisName[] padAxisNames = Enum.GetValues<InputAxisName>();
        /// <summary>
        /// Sorted, so that the lowest key code wins if several keys go down in the same frame.
        /// </summary>
        readonly KeyCode[] keyCodes =
            [.. Enum.GetValues<KeyCode>().Where(key => key is > KeyCode.None and < KeyCode.JoystickButton0 and not KeyCode.Mouse0).Order()];
        float[] padData, padDataOld;

        public InputDetector()
        {
            padData = new float[padAxisNames.Length];
            padDataOld = new float[padAxisNames.Length];
            Update();
        }

        public InputSource? UpdateAndDetectInput()
        {
            Update();
            return Detect();
        }

        /// <summary>
        /// Swaps the two arrays and overwrites the older one, so the previous reading survives
        /// without a new allocation.
        /// </summary>
        public void Update()
        {
            (padData, padDataOld) = (padDataOld, padData);
            foreach (var name in padAxisNames)
                padData[(int)name] = Input.GetAxis(axesMap[name].keyName);
        }

        public InputSource? Detect()
        {
            foreach (var name in padAxisNames)
            {
                var now = padData[(int)name];
                var old = padDataOld[(int)name];
                // The direction comes from the change: a move from 0 to -0.8 gives a negative
                // axis, a move from 0 to 0.8 a positive one.
                if (Math.Abs(now) > PressedFrom && Math.Abs(now - old) > LeastChange)
                    return axesMap[name].type == InputSourceType.Button ? new InputSource_Button(name) : new InputSource_Axis(name, now < old);
            }
            if (!Input.AnyKeyDown)
                return null;
            var pressed = Array.Find(keyCodes, Input.WentDown);
            return pressed == KeyCode.None ? null : new InputSource_Key(pressed);
        }
    }

    public abstract class InputSource
    {
        public abstract InputSourceType type { get; }
        public abstract int id { get; }

        /// <summary>
        /// Whether the input was pressed in this frame; whether it was released in this frame. Each is true for a single frame only.
        /// </summary>
        public abstract bool isDown { get; }
        public abstract bool isUp { get; }
        public abstract bool isPress { get; }
        public abstract float value01 { get; }

        /// <summary>
        /// Does nothing by default, because only sources that compare readings need to record them.
        /// </summary>
        public virtual void Update() { }

        /// <summary>
        /// Axis1 with default settings becomes "3,20,0.2,False", Button5 becomes "2,5", and null
        /// becomes an empty text. The invariant culture keeps a decimal comma from splitting the
        /// threshold into two fields.
        /// </summary>
        public static string Save(InputSource? source) => source switch
        {
            InputSource_Axis axis => string.Create(CultureInfo.InvariantCulture, $"{(int)axis.type},{axis.id},{axis.threshold},{axis.negative}"),
            InputSource_Key or InputSource_Button => $"{(int)source.type},{source.id}",
            _ => "",
        };

        /// <summary>Reads a stored input. Returns null if this version of the game does not know the input.</summary>
        public static InputSource? Load(string text)
        {
            var fields = text.Split(',');
            // An empty text ends here, because Split returns one empty field, which is not a
            // number.
            if (!int.TryParse(fields[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var type))
                return null;
            var id = 0;
            if (fields.Length > 1)
                int.TryParse(fields[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out id);
            var threshold = DefaultThreshold;
            // Without this field the default of 0.2 stays. A stored 1.5 is limited to 1, and an
            // unreadable value becomes 0.
            if (fields.Length > 2)
                threshold = float.TryParse(fields[2], NumberStyles.Float, CultureInfo.InvariantCulture, out var stored) ? Math.Clamp(stored, 0, 1) : 0;
            var negative = fields.Length > 3 && bool.TryParse(fields[3], out var isNegative) && isNegative;
            // Buttons and axes look up their name in axesMap when they are constructed, and an
            // unknown ID would throw there.
            var isKnown = axesMap.ContainsKey((InputAxisName)id);
            return (InputSourceType)type switch
            {
                InputSourceType.Keyboard => new InputSource_Key((KeyCode)id),
                InputSourceType.Button when isKnown => new InputSource_Button((InputAxisName)id),
                InputSourceType.Axis when isKnown => new InputSource_Axis((InputAxisName)id, threshold, negative),
                _ => null,
            };
        }
    }

    /// <summary>A key of the keyboard. While a text field is being edited, keys trigger no actions.</summary>
    public sealed class InputSource_Key(KeyCode keyCode) : InputSource
    {
        public KeyCode key => keyCode;

        public override InputSourceType type => InputSourceType.Keyboard;
        public override int id => (int)key;
        public override bool isDown => Input.WentDown(key) && !InputField.TakesKeys;
        /// <summary>
        /// A release during text editing is not reported, so isPress can turn false without isUp
        /// being true.
        /// </summary>
        public override bool isUp => Input.WentUp(key) && !InputField.TakesKeys;
        public override bool isPress => Input.IsHeld(key) && !InputField.TakesKeys;
        public override float value01 => isPress ? 1 : 0;
    }

    public sealed class InputSource_Button(InputAxisName name) : InputSource
    {
        public readonly string buttonName = axesMap[name].keyName;

        public InputAxisName key => name;

        public override InputSourceType type => InputSourceType.Button;
        public override int id => (int)key;
        public override bool isDown => Input.GetButtonDown(buttonName);
        public override bool isUp => Input.GetButtonUp(buttonName);
        public override bool isPress => Input.GetButton(buttonName);
        public override float value01 => isPress ? 1 : 0;
    }

    /// <summary>One direction of an axis, used like a button.</summary>
    public sealed class InputSource_Axis(InputAxisName name, float threshold, bool negative = false) : InputSource
    {
        public readonly string axisName = axesMap[name].keyName;
        float prevValue, nowValue;

        public InputSource_Axis(InputAxisName name, bool negative = false) : this(name, axesMap[name].defaultThreshold, negative) { }

        public InputAxisName key => name;
        /// <summary>
        /// The initializer takes the constructor parameter, but the methods read the property, so a
        /// new threshold applies at the next check.
        /// </summary>
        public float threshold { get; set; } = threshold;
        public bool negative { get; set; } = negative;

        public override InputSourceType type => InputSourceType.Axis;
        public override int id => (int)key;
        /// <summary>
        /// True only between the two readings that cross the threshold. With threshold 0.2 and a
        /// negative axis, going from -0.1 to -0.3 is a press; the next Update ends it, even if the
        /// axis stays there.
        /// </summary>
        public override bool isDown => IsBeyond(nowValue) && !IsBeyond(prevValue);
        public override bool isUp => !IsBeyond(nowValue) && IsBeyond(prevValue);
        public override bool isPress => IsBeyond(nowValue);
        /// <summary>
        /// Not rescaled above the threshold: with threshold 0.2, a reading of 0.2 gives 0 and 0.3
        /// gives 0.3.
        /// </summary>
        public override float value01 => isPress ? nonThresholdedValue01 : 0;

        /// <summary>
        /// Movement in the opposite direction counts as 0.
        /// </summary>
        public float nonThresholdedValue01 => Math.Clamp(Signed(nowValue), 0, 1);

        public override void Update()
        {
            prevValue = nowValue;
            nowValue = Input.GetAxis(axisName);
        }

        /// <summary>
        /// The comparison is strict, so an axis at rest is not pressed even with threshold 0, the
        /// default of MouseScroll.
        /// </summary>
        bool IsBeyond(float value) => threshold < Signed(value);

        float Signed(float value) => negative ? -value : value;
    }
}

/// <summary>The inputs to which a pad action can be bound, under the numbers by which the key configuration stores them.</summary>
public static partial class InputController
{
    public enum InputSourceType { Keyboard = 1, Button, Axis }

    public enum InputAxisName
    {
        Button0, Button1, Button2, Button3, Button4, Button5, Button6, Button7, Button8, Button9,
        Button10, Button11, Button12, Button13, Button14, Button15, Button16, Button17, Button18, Button19,
        Axis1, Axis2, Axis3, Axis4, Axis5, Axis6, Axis7, Axis8, Axis9, Axis10,
        MouseScroll,
    }

    public readonly record struct PadAxisInfo(string keyName, InputSourceType type, float defaultThreshold);

    public const float DefaultThreshold = 0.2f;

    public static readonly Dictionary<InputAxisName, PadAxisInfo> axesMap = Enum.GetValues<InputAxisName>().ToDictionary(name => name, name => name switch
    {
        < InputAxisName.Axis1 => new PadAxisInfo($"joystick 1 button {(int)name}", InputSourceType.Button, DefaultThreshold),
        InputAxisName.MouseScroll => new("Mouse ScrollWheel", InputSourceType.Axis, 0),
        _ => new(AxisNames[name - InputAxisName.Axis1], InputSourceType.Axis, DefaultThreshold),
    });

    static string[] AxisNames =>
    [
        "1_X axis", "1_Y axis", "1_3rd axis", "1_4th axis", "1_5th axis",
        "1_6th axis", "1_7th axis", "1_8th axis", "1_9th axis", "1_10th axis",
    ];
}

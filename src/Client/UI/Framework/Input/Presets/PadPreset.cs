/*
 * Picks the presets that suit the platform and the connected joystick, and defines what a preset
 * answers: the default input of an action and the printed name of an input. GetPresets builds the
 * list and leaves the choice of the pad to GetPreset. The public GetButtonName unpacks an input
 * source and hands its content to one of three protected methods, which return null until a
 * subclass overrides them. Subclasses build their inputs with Key, Button, Plus and Minus.
 */
using static InputController;
using static PadInput;

/// <summary>Default keys and button names for one kind of controller.</summary>
public abstract class PadPreset
{
    /// <summary>Name of an input on this controller; null if the controller does not have it.</summary>
    public virtual string? GetButtonName(InputSource source) => source switch
    {
        InputSource_Key key => GetKeyName(key.key),
        InputSource_Button button => GetButtonName(button.key),
        InputSource_Axis axis => GetAxisName(axis.key, axis.negative),
        _ => null,
    };

    public abstract InputSource? GetDefault(ActionType action);

    public virtual InputSource? GetSecondDefault(ActionType action) => null;

    public static PadPreset[] GetPresets(IReadOnlyList<string> joystickNames)
    {
        // Only the first joystick counts. With none connected the name is empty, but a pad preset
        // is still in the list.
        var pad = GetPreset(joystickNames.Count > 0 ? joystickNames[0] : "");
        return Input.TouchSupported ? [pad, new PadPreset_Unknown()] : [new PadPreset_Keyboard(), pad, new PadPreset_Unknown()];
    }

    public static PadPreset GetPreset(string joystickName)
    {
        // The name plays no part on iOS. On Android only the DualShock names are told apart, so
        // the presets with a cross or a plus are used on other systems alone.
        if (OperatingSystem.IsIOS())
            return new PadPreset_iOSGameController();
        var isDualShock = joystickName is "Wireless Controller" or "Wireless Controller Touchpad";
        if (OperatingSystem.IsAndroid())
            return isDualShock ? new PadPreset_DualShock4_Android() : new PadPreset_Xbox360_Android();
        return isDualShock ? new PadPreset_DualShock4() : joystickName switch
        {
            Input.PadWithCross => new PadPreset_Cross(),
            Input.PadWithPlus => new PadPreset_Plus(),
            _ => new PadPreset_Xbox360(),
        };
    }

    protected static bool IsJapanese => StringTable.languageType == LanguageType.Japanese;

    protected virtual string? GetKeyName(KeyCode key) => null;

    protected virtual string? GetButtonName(InputAxisName button) => null;

    protected virtual string? GetAxisName(InputAxisName axis, bool negative) => null;

    protected static InputSource Key(KeyCode key) => new InputSource_Key(key);

    protected static InputSource Button(InputAxisName button) => new InputSource_Button(button);

    protected static InputSource Plus(InputAxisName axis) => new InputSource_Axis(axis, negative: false);

    protected static InputSource Minus(InputAxisName axis) => new InputSource_Axis(axis, negative: true);
}

/*
 * Completes the Xbox mapping with triggers and small buttons, and is the preset for joystick names
 * that PadPreset.GetPreset does not know outside iOS and Android. PadPreset_Cross and
 * PadPreset_Plus build on it.
 */
using static InputController;
using static PadInput;

public class PadPreset_Xbox360() : PadPreset_Xbox(InputAxisName.Axis4, InputAxisName.Axis5, InputAxisName.Axis6, InputAxisName.Axis7, isCrossUpPositive: true)
{
    /// <summary>
    /// Both triggers share Axis3: the negative half is LT, the positive half RT.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire7 => Minus(InputAxisName.Axis3),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis3),
        ActionType.Menu => Button(InputAxisName.Button7),
        ActionType.Pause => Button(InputAxisName.Button6),
        _ => base.GetDefault(action),
    };

    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button6 => "BACK",
        InputAxisName.Button7 => "START",
        _ => base.GetButtonName(button),
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis3 => negative ? "LT" : "RT",
        _ => base.GetAxisName(axis, negative),
    };
}

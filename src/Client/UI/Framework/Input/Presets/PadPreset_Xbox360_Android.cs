/*
 * Completes the Xbox mapping for Android, where the triggers have an axis each and the small
 * buttons are Button10 and Button11. Everything else comes from the base classes.
 */
using static InputController;
using static PadInput;

public sealed class PadPreset_Xbox360_Android() : PadPreset_Xbox(InputAxisName.Axis3, InputAxisName.Axis4, InputAxisName.Axis5, InputAxisName.Axis6)
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire7 => Plus(InputAxisName.Axis8),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis7),
        ActionType.Menu => Button(InputAxisName.Button10),
        ActionType.Pause => Button(InputAxisName.Button11),
        _ => base.GetDefault(action),
    };

    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button10 => "START",
        InputAxisName.Button11 => "BACK",
        _ => base.GetButtonName(button),
    };

    /// <summary>
    /// GetDefault uses only the positive half of a trigger's axis, so the names of axes 7 and 8
    /// ignore the sign.
    /// </summary>
    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis7 => "LT",
        InputAxisName.Axis8 => "RT",
        _ => base.GetAxisName(axis, negative),
    };
}

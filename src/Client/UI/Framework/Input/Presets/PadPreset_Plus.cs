using static InputController;

/// <summary>A controller with the numbers of <see cref="PadPreset_Xbox360"/> that has a plus and a minus in place of START and BACK.</summary>
public sealed class PadPreset_Plus : PadPreset_Xbox360
{
    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button4 => "L",
        InputAxisName.Button5 => "R",
        InputAxisName.Button6 => "-",
        InputAxisName.Button7 => "+",
        _ => base.GetButtonName(button),
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis3 => negative ? "ZL" : "ZR",
        _ => base.GetAxisName(axis, negative),
    };
}

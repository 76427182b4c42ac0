/*
 * Adapts the inherited Xbox 360 numbering to a pad with symbols on its buttons. It replaces the
 * button and trigger names and makes Submit and Cancel depend on the language, while other actions
 * and axes go to the base class.
 */
using static InputController;
using static PadInput;

/// <summary>A controller with the numbers of <see cref="PadPreset_Xbox360"/> whose buttons show a cross, a circle, a square and a triangle.</summary>
public sealed class PadPreset_Cross : PadPreset_Xbox360
{
    /// <summary>
    /// In Japanese, Submit is Button1 (○) and Cancel is Button0 (×). In other languages the two are
    /// swapped.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Submit => Button(IsJapanese ? InputAxisName.Button1 : InputAxisName.Button0),
        ActionType.Cancel => Button(IsJapanese ? InputAxisName.Button0 : InputAxisName.Button1),
        _ => base.GetDefault(action),
    };

    /// <summary>
    /// Ends with null instead of the base method, so that no Xbox letter such as LB appears for
    /// this pad.
    /// </summary>
    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button0 => "×",
        InputAxisName.Button1 => "○",
        InputAxisName.Button2 => "□",
        InputAxisName.Button3 => "△",
        InputAxisName.Button4 => "L1",
        InputAxisName.Button5 => "R1",
        InputAxisName.Button6 => "SHARE",
        InputAxisName.Button7 => "OPTIONS",
        InputAxisName.Button8 => "L3",
        InputAxisName.Button9 => "R3",
        _ => null,
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis3 => negative ? "L2" : "R2",
        _ => base.GetAxisName(axis, negative),
    };
}

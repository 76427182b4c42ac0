using static InputController;
using static PadInput;

public sealed class PadPreset_Xbox360() : PadPreset_Sticks(InputAxisName.Axis4, InputAxisName.Axis5, InputAxisName.Axis6, InputAxisName.Axis7, isCrossUpPositive: true)
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 or ActionType.Submit => Button(InputAxisName.Button0),
        ActionType.Fire4 or ActionType.Cancel => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Minus(InputAxisName.Axis3),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis3),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.Menu => Button(InputAxisName.Button7),
        ActionType.Pause => Button(InputAxisName.Button6),
        _ => base.GetDefault(action),
    };

    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button0 => "A",
        InputAxisName.Button1 => "B",
        InputAxisName.Button2 => "X",
        InputAxisName.Button3 => "Y",
        InputAxisName.Button4 => "LB",
        InputAxisName.Button5 => "RB",
        InputAxisName.Button6 => "BACK",
        InputAxisName.Button7 => "START",
        InputAxisName.Button8 => "L Stick Button",
        InputAxisName.Button9 => "R Stick Button",
        _ => null,
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis3 => negative ? "LT" : "RT",
        _ => base.GetAxisName(axis, negative),
    };
}

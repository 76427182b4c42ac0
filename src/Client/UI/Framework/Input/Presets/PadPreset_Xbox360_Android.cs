using static InputController;
using static PadInput;

public sealed class PadPreset_Xbox360_Android() : PadPreset_Sticks(InputAxisName.Axis3, InputAxisName.Axis4, InputAxisName.Axis5, InputAxisName.Axis6)
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 or ActionType.Submit => Button(InputAxisName.Button0),
        ActionType.Fire4 or ActionType.Cancel => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Plus(InputAxisName.Axis8),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis7),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.Menu => Button(InputAxisName.Button10),
        ActionType.Pause => Button(InputAxisName.Button11),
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
        InputAxisName.Button8 => "L Stick Button",
        InputAxisName.Button9 => "R Stick Button",
        InputAxisName.Button10 => "START",
        InputAxisName.Button11 => "BACK",
        _ => null,
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis7 => "LT",
        InputAxisName.Axis8 => "RT",
        _ => base.GetAxisName(axis, negative),
    };
}

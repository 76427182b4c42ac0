using static InputController;
using static PadInput;

public sealed class PadPreset_Xbox360_Android : PadPreset
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.MoveRight => Plus(InputAxisName.Axis1),
        ActionType.MoveLeft => Minus(InputAxisName.Axis1),
        ActionType.MoveUp or ActionType.PreviewZoomIn => Minus(InputAxisName.Axis2),
        ActionType.MoveDown or ActionType.PreviewZoomOut => Plus(InputAxisName.Axis2),
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 or ActionType.Submit => Button(InputAxisName.Button0),
        ActionType.Fire4 or ActionType.Cancel => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Plus(InputAxisName.Axis8),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis7),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Plus(InputAxisName.Axis3),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Minus(InputAxisName.Axis3),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Minus(InputAxisName.Axis4),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Plus(InputAxisName.Axis4),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.ZoomIn or ActionType.CursorUp => Minus(InputAxisName.Axis6),
        ActionType.ZoomOut or ActionType.CursorDown => Plus(InputAxisName.Axis6),
        ActionType.CursorRight => Plus(InputAxisName.Axis5),
        ActionType.CursorLeft => Minus(InputAxisName.Axis5),
        ActionType.Menu => Button(InputAxisName.Button10),
        ActionType.Pause => Button(InputAxisName.Button11),
        _ => null,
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
        InputAxisName.Axis1 => negative ? "L Stick Left" : "L Stick Right",
        InputAxisName.Axis2 => negative ? "L Stick Up" : "L Stick Down",
        InputAxisName.Axis3 => negative ? "R Stick Left" : "R Stick Right",
        InputAxisName.Axis4 => negative ? "R Stick Up" : "R Stick Down",
        InputAxisName.Axis5 => negative ? "D-pad Left" : "D-pad Right",
        InputAxisName.Axis6 => negative ? "D-pad Up" : "D-pad Down",
        InputAxisName.Axis7 => "LT",
        InputAxisName.Axis8 => "RT",
        _ => null,
    };
}

using static InputController;
using static PadInput;

public sealed class PadPreset_Xbox360 : PadPreset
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
        ActionType.Fire7 => Minus(InputAxisName.Axis3),
        ActionType.ShortCutChange => Plus(InputAxisName.Axis3),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Plus(InputAxisName.Axis4),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Minus(InputAxisName.Axis4),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Minus(InputAxisName.Axis5),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Plus(InputAxisName.Axis5),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.ZoomIn or ActionType.CursorUp => Plus(InputAxisName.Axis7),
        ActionType.ZoomOut or ActionType.CursorDown => Minus(InputAxisName.Axis7),
        ActionType.CursorRight => Plus(InputAxisName.Axis6),
        ActionType.CursorLeft => Minus(InputAxisName.Axis6),
        ActionType.Menu => Button(InputAxisName.Button7),
        ActionType.Pause => Button(InputAxisName.Button6),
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
        InputAxisName.Button6 => "BACK",
        InputAxisName.Button7 => "START",
        InputAxisName.Button8 => "L Stick Button",
        InputAxisName.Button9 => "R Stick Button",
        _ => null,
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis1 => negative ? "L Stick Left" : "L Stick Right",
        InputAxisName.Axis2 => negative ? "L Stick Up" : "L Stick Down",
        InputAxisName.Axis3 => negative ? "LT" : "RT",
        InputAxisName.Axis4 => negative ? "R Stick Left" : "R Stick Right",
        InputAxisName.Axis5 => negative ? "R Stick Up" : "R Stick Down",
        InputAxisName.Axis6 => negative ? "D-pad Left" : "D-pad Right",
        InputAxisName.Axis7 => negative ? "D-pad Down" : "D-pad Up",
        _ => null,
    };
}

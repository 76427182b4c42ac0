using static InputController;
using static PadInput;

public sealed class PadPreset_DualShock4_Android : PadPreset
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.MoveRight => Plus(InputAxisName.Axis1),
        ActionType.MoveLeft => Minus(InputAxisName.Axis1),
        ActionType.MoveUp or ActionType.PreviewZoomIn => Minus(InputAxisName.Axis2),
        ActionType.MoveDown or ActionType.PreviewZoomOut => Plus(InputAxisName.Axis2),
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 => Button(InputAxisName.Button0),
        ActionType.Fire4 => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Button(InputAxisName.Button6),
        ActionType.ShortCutChange => Button(InputAxisName.Button7),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Plus(InputAxisName.Axis3),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Minus(InputAxisName.Axis3),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Minus(InputAxisName.Axis4),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Plus(InputAxisName.Axis4),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.ZoomIn or ActionType.CursorUp => Minus(InputAxisName.Axis6),
        ActionType.ZoomOut or ActionType.CursorDown => Plus(InputAxisName.Axis6),
        ActionType.CursorRight => Plus(InputAxisName.Axis5),
        ActionType.CursorLeft => Minus(InputAxisName.Axis5),
        ActionType.Submit => Button(IsJapanese ? InputAxisName.Button1 : InputAxisName.Button0),
        ActionType.Cancel => Button(IsJapanese ? InputAxisName.Button0 : InputAxisName.Button1),
        ActionType.Menu => Button(InputAxisName.Button10),
        ActionType.Pause => Button(InputAxisName.Button11),
        _ => null,
    };

    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button0 => "×",
        InputAxisName.Button1 => "〇",
        InputAxisName.Button2 => "□",
        InputAxisName.Button3 => "△",
        InputAxisName.Button4 => "L1",
        InputAxisName.Button5 => "R1",
        InputAxisName.Button6 => "L2",
        InputAxisName.Button7 => "R2",
        InputAxisName.Button8 => "L3",
        InputAxisName.Button9 => "R3",
        InputAxisName.Button10 => "OPTIONS",
        InputAxisName.Button11 => "SHARE",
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
        _ => null,
    };
}

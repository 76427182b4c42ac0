/*
 * Maps a DualShock 4 on systems other than iOS and Android, where PadPreset.GetPreset picks it by
 * the joystick's name. It derives directly from PadPreset, so sticks, directional pad and buttons
 * are all listed here, with no shared table behind them. GetDefault turns an action into a button
 * or one half of an axis, and the two name methods turn the same numbers into labels, so a changed
 * number has to be changed on both sides.
 */
using static InputController;
using static PadInput;

public sealed class PadPreset_DualShock4 : PadPreset
{
    /// <summary>
    /// Actions may share an input. Outside Japanese, Submit is Button1 (×) like Fire3, and Cancel
    /// is Button2 (○) like Fire4; Japanese swaps Submit and Cancel but leaves the Fire actions
    /// alone.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.MoveRight => Plus(InputAxisName.Axis1),
        ActionType.MoveLeft => Minus(InputAxisName.Axis1),
        ActionType.MoveUp or ActionType.PreviewZoomIn => Minus(InputAxisName.Axis2),
        ActionType.MoveDown or ActionType.PreviewZoomOut => Plus(InputAxisName.Axis2),
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button0),
        ActionType.Fire3 => Button(InputAxisName.Button1),
        ActionType.Fire4 => Button(InputAxisName.Button2),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Button(InputAxisName.Button6),
        ActionType.ShortCutChange => Button(InputAxisName.Button7),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Plus(InputAxisName.Axis3),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Minus(InputAxisName.Axis3),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Minus(InputAxisName.Axis6),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Plus(InputAxisName.Axis6),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button11),
        ActionType.ZoomIn or ActionType.CursorUp => Plus(InputAxisName.Axis8),
        ActionType.ZoomOut or ActionType.CursorDown => Minus(InputAxisName.Axis8),
        ActionType.CursorRight => Plus(InputAxisName.Axis7),
        ActionType.CursorLeft => Minus(InputAxisName.Axis7),
        ActionType.Submit => Button(IsJapanese ? InputAxisName.Button2 : InputAxisName.Button1),
        ActionType.Cancel => Button(IsJapanese ? InputAxisName.Button1 : InputAxisName.Button2),
        ActionType.Menu => Button(InputAxisName.Button9),
        ActionType.Pause => Button(InputAxisName.Button8),
        _ => null,
    };

    /// <summary>
    /// These numbers hold for this preset only: Button0 is □ here but × in PadPreset_Cross, so
    /// labels cannot be copied between them.
    /// </summary>
    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button0 => "□",
        InputAxisName.Button1 => "×",
        InputAxisName.Button2 => "○",
        InputAxisName.Button3 => "△",
        InputAxisName.Button4 => "L1",
        InputAxisName.Button5 => "R1",
        InputAxisName.Button6 => "L2",
        InputAxisName.Button7 => "R2",
        InputAxisName.Button8 => "SHARE",
        InputAxisName.Button9 => "OPTIONS",
        InputAxisName.Button10 => "L3",
        InputAxisName.Button11 => "R3",
        _ => null,
    };

    /// <summary>
    /// Up is the negative half of the stick axes 2 and 6, but the positive half of the directional
    /// pad's Axis8. This has to agree with GetDefault, where CursorUp is Plus(Axis8) and so reads
    /// "D-pad Up".
    /// </summary>
    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis1 => negative ? "L Stick Left" : "L Stick Right",
        InputAxisName.Axis2 => negative ? "L Stick Up" : "L Stick Down",
        InputAxisName.Axis3 => negative ? "R Stick Left" : "R Stick Right",
        InputAxisName.Axis6 => negative ? "R Stick Up" : "R Stick Down",
        InputAxisName.Axis7 => negative ? "D-pad Left" : "D-pad Right",
        InputAxisName.Axis8 => negative ? "D-pad Down" : "D-pad Up",
        _ => null,
    };
}

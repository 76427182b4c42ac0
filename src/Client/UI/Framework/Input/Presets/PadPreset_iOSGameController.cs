/*
 * Maps controllers on iOS, where PadPreset.GetPreset returns this preset whatever the joystick is
 * called. Sticks and their names come from PadPreset_Sticks, while the buttons, including the four
 * directions of the directional pad, are listed here.
 */
using static InputController;
using static PadInput;

/// <summary>
/// Without crossX and crossY, the base class skips its cursor and zoom cases and names no axis as
/// part of the directional pad.
/// </summary>
public sealed class PadPreset_iOSGameController() : PadPreset_Sticks(InputAxisName.Axis3, InputAxisName.Axis4)
{
    /// <summary>
    /// The cursor and zoom actions have to be mapped to buttons here, or the base class would
    /// return null for them. Talk follows Fire4 to Button13, which is shown as B.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire1 => Button(InputAxisName.Button12),
        ActionType.Fire2 => Button(InputAxisName.Button15),
        ActionType.Fire3 or ActionType.Submit => Button(InputAxisName.Button14),
        ActionType.Fire4 or ActionType.Cancel => Button(InputAxisName.Button13),
        ActionType.Fire5 => Button(InputAxisName.Button8),
        ActionType.Fire6 => Button(InputAxisName.Button9),
        ActionType.ShortCutChange => Button(InputAxisName.Button11),
        ActionType.ZoomIn or ActionType.CursorUp => Button(InputAxisName.Button4),
        ActionType.ZoomOut or ActionType.CursorDown or ActionType.Pause => Button(InputAxisName.Button6),
        ActionType.CursorRight => Button(InputAxisName.Button5),
        ActionType.CursorLeft => Button(InputAxisName.Button7),
        ActionType.Menu => Button(InputAxisName.Button10),
        _ => base.GetDefault(action),
    };

    protected override string? GetButtonName(InputAxisName button) => button switch
    {
        InputAxisName.Button0 => "Pause",
        InputAxisName.Button4 => "D-pad Up",
        InputAxisName.Button5 => "D-pad Right",
        InputAxisName.Button6 => "D-pad Down",
        InputAxisName.Button7 => "D-pad Left",
        InputAxisName.Button8 => "L1",
        InputAxisName.Button9 => "R1",
        InputAxisName.Button10 => "L2",
        InputAxisName.Button11 => "R2",
        InputAxisName.Button12 => "Y",
        InputAxisName.Button13 => "B",
        InputAxisName.Button14 => "A",
        InputAxisName.Button15 => "X",
        _ => null,
    };
}

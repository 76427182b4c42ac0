/*
 * Maps a DualShock 4 on Android, where its buttons and axes have other numbers than in
 * PadPreset_DualShock4. Only the buttons are listed here; movement, camera, cursor and the axis
 * names come from PadPreset_Sticks, which works with the axis numbers passed to its constructor.
 */
using static InputController;
using static PadInput;

/// <summary>
/// The direction of the directional pad keeps its default, with up as the negative half: CursorUp
/// is Minus(Axis6), and the base class names that half "D-pad Up".
/// </summary>
public sealed class PadPreset_DualShock4_Android() : PadPreset_Sticks(InputAxisName.Axis3, InputAxisName.Axis4, InputAxisName.Axis5, InputAxisName.Axis6)
{
    /// <summary>
    /// Fire4 also decides Talk, because the base class answers Talk by calling this override again
    /// with Fire4, which gives Button1.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 => Button(InputAxisName.Button0),
        ActionType.Fire4 => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.Fire7 => Button(InputAxisName.Button6),
        ActionType.ShortCutChange => Button(InputAxisName.Button7),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
        ActionType.Submit => Button(IsJapanese ? InputAxisName.Button1 : InputAxisName.Button0),
        ActionType.Cancel => Button(IsJapanese ? InputAxisName.Button0 : InputAxisName.Button1),
        ActionType.Menu => Button(InputAxisName.Button10),
        ActionType.Pause => Button(InputAxisName.Button11),
        _ => base.GetDefault(action),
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
}

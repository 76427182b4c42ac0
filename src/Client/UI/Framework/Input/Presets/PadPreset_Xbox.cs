/*
 * Holds the button numbers and letters that the Xbox presets share, on top of the sticks and
 * directional pad of PadPreset_Sticks. Fire7, ShortCutChange, Menu and Pause are not mapped here
 * and would come back as null, so subclasses add them together with the names of their triggers
 * and small buttons.
 */
using static InputController;
using static PadInput;

/// <summary>
/// A controller whose main buttons have the same numbers on every operating system, while its triggers, sticks and small buttons have
/// different ones.
/// </summary>
public abstract class PadPreset_Xbox(InputAxisName rightX, InputAxisName rightY, InputAxisName crossX, InputAxisName crossY, bool isCrossUpPositive = false)
    : PadPreset_Sticks(rightX, rightY, crossX, crossY, isCrossUpPositive)
{
    /// <summary>
    /// Submit and Cancel do not depend on the language here. Talk falls through to the base class,
    /// which asks for Fire4 again and so gets Button1.
    /// </summary>
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.Fire1 => Button(InputAxisName.Button3),
        ActionType.Fire2 => Button(InputAxisName.Button2),
        ActionType.Fire3 or ActionType.Submit => Button(InputAxisName.Button0),
        ActionType.Fire4 or ActionType.Cancel => Button(InputAxisName.Button1),
        ActionType.Fire5 => Button(InputAxisName.Button4),
        ActionType.Fire6 => Button(InputAxisName.Button5),
        ActionType.CameraMoveForward or ActionType.PreviewReset => Button(InputAxisName.Button9),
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
        _ => null,
    };
}

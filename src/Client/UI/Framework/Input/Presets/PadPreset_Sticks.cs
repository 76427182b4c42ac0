using static InputController;
using static PadInput;

/// <summary>
/// A controller with two sticks and a directional pad. The numbers of the axes depend on the operating system. The directional pad has no
/// axes if it reports its input as buttons.
/// </summary>
public abstract class PadPreset_Sticks(
    InputAxisName rightX, InputAxisName rightY, InputAxisName? crossX = null, InputAxisName? crossY = null, bool isCrossUpPositive = false) : PadPreset
{
    public override InputSource? GetDefault(ActionType action) => action switch
    {
        ActionType.MoveRight => Plus(InputAxisName.Axis1),
        ActionType.MoveLeft => Minus(InputAxisName.Axis1),
        ActionType.MoveUp or ActionType.PreviewZoomIn => Minus(InputAxisName.Axis2),
        ActionType.MoveDown or ActionType.PreviewZoomOut => Plus(InputAxisName.Axis2),
        ActionType.CameraRight or ActionType.PreviewRotateRight => Plus(rightX),
        ActionType.CameraLeft or ActionType.PreviewRotateLeft => Minus(rightX),
        ActionType.CameraUp or ActionType.PreviewMoveUp => Minus(rightY),
        ActionType.CameraDown or ActionType.PreviewMoveDown => Plus(rightY),
        ActionType.ZoomIn or ActionType.CursorUp when crossY is { } axis => isCrossUpPositive ? Plus(axis) : Minus(axis),
        ActionType.ZoomOut or ActionType.CursorDown when crossY is { } axis => isCrossUpPositive ? Minus(axis) : Plus(axis),
        ActionType.CursorRight when crossX is { } axis => Plus(axis),
        ActionType.CursorLeft when crossX is { } axis => Minus(axis),
        // The button for talking to NPCs is the same as the one for the fourth skill slot.
        ActionType.Talk => GetDefault(ActionType.Fire4),
        _ => null,
    };

    protected override string? GetAxisName(InputAxisName axis, bool negative) => axis switch
    {
        InputAxisName.Axis1 => negative ? "L Stick Left" : "L Stick Right",
        InputAxisName.Axis2 => negative ? "L Stick Up" : "L Stick Down",
        _ when axis == rightX => negative ? "R Stick Left" : "R Stick Right",
        _ when axis == rightY => negative ? "R Stick Up" : "R Stick Down",
        _ when axis == crossX => negative ? "D-pad Left" : "D-pad Right",
        _ when axis == crossY => negative == isCrossUpPositive ? "D-pad Down" : "D-pad Up",
        _ => null,
    };
}

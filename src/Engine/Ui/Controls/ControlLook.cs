namespace Engine;

/// <summary>How the states of a control look: another sprite, another tint, and how far the control moves.</summary>
[Bound]
public sealed class ControlLook
{
    /// <summary>Pictures in place of the graphic's own; none keeps it.</summary>
    [Bound] public Sprite? HoveredSprite, PressedSprite, SelectedSprite, DisabledSprite;

    /// <summary>Colours that are multiplied with the graphic's.</summary>
    [Bound] public Color Normal = Color.White, Hovered = Color.White, Pressed = new(0.92f, 0.91f, 0.93f), Selected = Color.White, Disabled = Color.White;

    /// <summary>What is written on the control, and the colour that it is multiplied with while the control does not react.</summary>
    [Bound] public Graphic? Label;
    [Bound] public Color DisabledLabel = Color.White;

    /// <summary>Canvas units that the control rises under the mouse and sinks while it is pressed.</summary>
    [Bound] public float Rise, Sink;

    Sprite? _own;
    bool _isReplaced;

    internal void Show(Selectable control, ControlState state)
    {
        if (control.Object is null)
            return;
        if (control.Object.HasRect && (Rise != 0 || Sink != 0))
            control.Object.Rect.Nudge = new(0, state switch { ControlState.Hovered => Rise, ControlState.Pressed => -Sink, _ => 0 });
        if (Label.Exists())
            Label.Tint = state == ControlState.Disabled ? DisabledLabel : Color.White;
        if (!control.TargetGraphic.Exists())
            return;
        var (sprite, tint) = state switch
        {
            ControlState.Hovered => (HoveredSprite, Hovered),
            ControlState.Pressed => (PressedSprite, Pressed),
            ControlState.Selected => (SelectedSprite, Selected),
            ControlState.Disabled => (DisabledSprite, Disabled),
            _ => (null, Normal),
        };
        control.TargetGraphic.Tint = tint;
        if (control.TargetGraphic is not Image image || !_isReplaced && sprite is null)
            return;
        if (!_isReplaced)
            _own = image.Sprite;
        image.Sprite = sprite ?? _own;
        _isReplaced = sprite is not null;
    }
}

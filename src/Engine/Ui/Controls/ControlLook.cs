namespace Engine;

/// <summary>Appearance of a control in its states: the sprite, the tint, and a small movement.</summary>
[Bound]
public sealed class ControlLook
{
    /// <summary>Duration in seconds of the change from one state to the next.</summary>
    const float ChangeTime = 0.08f;

    static readonly List<ControlLook> Changing = [];

    /// <summary>Sprites for the states; null to keep the control's usual sprite.</summary>
    [Bound] public Sprite? HoveredSprite, PressedSprite, SelectedSprite, DisabledSprite;

    /// <summary>Tints for the states, by which the colour of the control's graphic is multiplied.</summary>
    [Bound] public Color Normal = Color.White, Hovered = Color.White, Pressed = new(0.92f, 0.91f, 0.93f), Selected = Color.White, Disabled = Color.White;

    /// <summary>Text or icon on the control, and the tint of this label while the control is disabled.</summary>
    [Bound] public Graphic? Label;
    [Bound] public Color DisabledLabel = Color.White;

    /// <summary>Canvas units by which the control rises while the mouse is over it, and by which it sinks while it is pressed.</summary>
    [Bound] public float Rise, Sink;

    Selectable? _control;
    Sprite? _own;
    bool _isReplaced;
    (Color Tint, float Height) _from, _now = (Color.White, 0), _to = (Color.White, 0);
    float _part = 1;

    internal void Show(Selectable control, ControlState state)
    {
        _control = control;
        if (Label.Exists())
            Label.Tint = state == ControlState.Disabled ? DisabledLabel : Color.White;
        var (sprite, tint, height) = state switch
        {
            ControlState.Hovered => (HoveredSprite, Hovered, Rise),
            ControlState.Pressed => (PressedSprite, Pressed, -Sink),
            ControlState.Selected => (SelectedSprite, Selected, 0),
            ControlState.Disabled => (DisabledSprite, Disabled, 0),
            _ => (null, Normal, 0),
        };
        ShowSprite(sprite);
        if (_to == (tint, height))
            return;
        _from = _now;
        _to = (tint, height);
        _part = 0;
        if (!control.IsActive)
            Advance(ChangeTime);
        else if (!Changing.Contains(this))
        {
            GameLoop.Remove(Phase.Animation, AdvanceAll);
            GameLoop.Add(Phase.Animation, AdvanceAll);
            Changing.Add(this);
        }
    }

    void ShowSprite(Sprite? sprite)
    {
        if (_control!.TargetGraphic is not Image image || !image.Exists() || !_isReplaced && sprite is null)
            return;
        if (!_isReplaced)
            _own = image.Sprite;
        image.Sprite = sprite ?? _own;
        _isReplaced = sprite is not null;
    }

    static void AdvanceAll()
    {
        for (var i = Changing.Count - 1; i >= 0; i--)
        {
            Changing[i].Advance((float)Clock.Delta);
            if (Changing[i]._part >= 1)
                Changing.RemoveAt(i);
        }
        if (Changing.Count == 0)
            GameLoop.Remove(Phase.Animation, AdvanceAll);
    }

    void Advance(float seconds)
    {
        _part = _control!.IsActive ? Math.Min(1, _part + seconds / ChangeTime) : 1;
        _now = _part >= 1 ? _to : (Color.Lerp(_from.Tint, _to.Tint, _part), float.Lerp(_from.Height, _to.Height, _part));
        if (_control.TargetGraphic.Exists())
            _control.TargetGraphic.Tint = _now.Tint;
        if (_control.Object.HasRect && (Rise != 0 || Sink != 0))
            _control.Object.Rect.Nudge = new(0, _now.Height);
    }
}

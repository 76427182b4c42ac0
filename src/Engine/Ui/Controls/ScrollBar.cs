namespace Engine;

/// <summary>Shows which part of a longer content is visible, and lets the player scroll.</summary>
public class ScrollBar : Slidable
{
    /// <summary>Least length of the handle as a share of the bar, so that the player can grab it however long the content is.</summary>
    const float LeastHandle = 0.08f;

    [Bound] float _value, _size = 0.2f;

    public ScrollBar() => Direction = SlideDirection.Up;

    /// <summary>Position of the visible part in the content, from 0 to 1. For a bar that points up, 1 is the top.</summary>
    public float Value
    {
        get => _value;
        set => Set(value, raises: true);
    }

    /// <summary>Share of the content that is visible, 0 to 1.</summary>
    public float Size
    {
        get => _size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_size == value)
                return;
            _size = value;
            RefreshHandle();
        }
    }

    public GameEvent<float> OnValueChanged { get; } = new();

    /// <summary>Moves the handle without raising <see cref="OnValueChanged"/>.</summary>
    public void SetSilently(float value) => Set(value, raises: false);

    protected override float Position
    {
        get => _value;
        set => Value = value;
    }

    protected override float HandleSize => Math.Max(_size, LeastHandle);

    // Lists scroll by themselves when the player selects their rows with keys or game pad, and do not need the bar for that.
    protected internal override bool CanBeReached => base.CanBeReached
        && (Object.GetAbove<ScrollView>() is not { } view || view.VerticalBar != this || view.NeedsBar);

    // One key press scrolls at least as far as one notch of the mouse wheel, but never so far that a part of the content is skipped.
    protected override float Step
    {
        get
        {
            var hidden = 1 / _size - 1;
            return Object.GetAbove<ScrollView>() is { } view && view.VerticalBar == this && hidden > 0
                ? Math.Clamp(base.Step, Math.Min(view.WheelStep / view.View.Height, 0.8f) / hidden, 0.8f / hidden)
                : base.Step;
        }
    }

    // At the end of a long text, keys and game pad move on to the controls below the bar.
    protected override bool LeadsOn => true;

    void Set(float value, bool raises)
    {
        value = Math.Clamp(value, 0, 1);
        if (_value == value)
            return;
        _value = value;
        RefreshHandle();
        if (raises)
            OnValueChanged.Raise(value);
    }
}

namespace Engine;

/// <summary>Shows and moves the visible part of something longer.</summary>
public class ScrollBar : Slidable
{
    /// <summary>However long the whole is, the handle can be taken.</summary>
    const float LeastHandle = 0.08f;

    [Bound] float _value, _size = 0.2f;

    public ScrollBar() => Direction = SlideDirection.Up;

    /// <summary>Where the visible part is, 0 to 1; for one that points up 1 is the top.</summary>
    public float Value
    {
        get => _value;
        set => Set(value, raises: true);
    }

    /// <summary>The visible part of the whole, 0 to 1.</summary>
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

    /// <summary>Moves it without telling anybody.</summary>
    public void SetSilently(float value) => Set(value, raises: false);

    protected override float Position
    {
        get => _value;
        set => Value = value;
    }

    protected override float HandleSize => Math.Max(_size, LeastHandle);

    // Rows scroll by themselves when keys or pad come to them; only texts need the bar.
    protected internal override bool CanBeReached => base.CanBeReached
        && (Object.GetAbove<ScrollView>() is not { } view || view.VerticalBar != this || !view.HasRows);

    // No less than a notch of the wheel, and never past what nobody has read.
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

    // What stands below a long text could not be reached otherwise.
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

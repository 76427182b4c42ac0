namespace Engine;

/// <summary>Lets the player choose a number from a range.</summary>
public class Slider : Slidable
{
    [Bound] float _value;

    [field: Bound]
    public float Min
    {
        get;
        set
        {
            field = value;
            Set(_value, raises: true);
        }
    }

    [field: Bound]
    public float Max
    {
        get;
        set
        {
            field = value;
            Set(_value, raises: true);
        }
    } = 1;

    /// <summary>Whether only whole numbers can be chosen.</summary>
    [field: Bound]
    public bool WholeNumbers { get; set; }

    /// <summary>Rectangle that fills the track up to the handle.</summary>
    [field: Bound]
    public LayoutRect? Fill { get; set; }

    /// <summary>Chosen number. Setting another number raises <see cref="OnValueChanged"/>.</summary>
    public float Value
    {
        get => _value;
        set => Set(value, raises: true);
    }

    public GameEvent<float> OnValueChanged { get; } = new();

    /// <summary>Sets the number without raising <see cref="OnValueChanged"/>.</summary>
    public void SetSilently(float value) => Set(value, raises: false);

    protected override float Position
    {
        get => Max > Min ? Math.Clamp((_value - Min) / (Max - Min), 0, 1) : 0;
        set => Value = float.Lerp(Min, Max, value);
    }

    protected override float Step => WholeNumbers && Max > Min ? Math.Max(1, MathF.Round((Max - Min) / 10)) / (Max - Min) : 0.1f;

    protected override void RefreshHandle()
    {
        base.RefreshHandle();
        if (Fill is not null)
            SetAnchors(Fill, 0, Position);
    }

    void Set(float value, bool raises)
    {
        value = Math.Clamp(value, Min, Math.Max(Min, Max));
        if (WholeNumbers)
            value = MathF.Round(value);
        var isNew = _value != value;
        _value = value;
        RefreshHandle();
        if (isNew && raises)
            OnValueChanged.Raise(value);
    }
}

namespace Engine;

/// <summary>Lets the player choose one of several texts from a list that opens.</summary>
public partial class DropDown : Selectable, IPointerClick, ISubmit, ICancel
{
    readonly List<string> _options = [];
    int _value;

    /// <summary>Shows the chosen text.</summary>
    [field: Bound]
    public Text? CaptionText { get; set; }

    /// <summary>The list, switched off. It is copied each time the list opens.</summary>
    [field: Bound]
    public SceneObject? Template { get; set; }

    /// <summary>One row inside the template; the text on or below it shows the option.</summary>
    [field: Bound]
    public Toggle? ItemTemplate { get; set; }

    /// <summary>What can be chosen, from above.</summary>
    public IReadOnlyList<string> Options => _options;

    /// <summary>The number of the chosen option, -1 for none. Setting another one raises <see cref="OnValueChanged"/>.</summary>
    public int Value
    {
        get => _value;
        set => Set(value, raises: true);
    }

    /// <summary>Raised with the number of the option that is chosen.</summary>
    public GameEvent<int> OnValueChanged { get; } = new();

    /// <summary>Chooses an option without telling anybody.</summary>
    public void SetSilently(int value) => Set(value, raises: false);

    /// <summary>Adds options below the others; the choice stays.</summary>
    public void AddOptions(IEnumerable<string> options)
    {
        _options.AddRange(options);
        Set(_value, raises: false);
    }

    public void ClearOptions()
    {
        _options.Clear();
        Set(0, raises: false);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Open();
    }

    public virtual void OnSubmit(UiEvent e) => Open();

    public virtual void OnCancel(UiEvent e)
    {
        if (!IsOpen)
            return;
        e.Use();
        Close();
    }

    protected override void OnCreate() => ShowCaption();

    protected override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    void Set(int value, bool raises)
    {
        value = Math.Clamp(value, -1, Math.Max(0, _options.Count - 1));
        var isNew = _value != value;
        _value = value;
        ShowCaption();
        if (isNew && raises)
            OnValueChanged.Raise(value);
    }

    void ShowCaption()
    {
        if (CaptionText.Exists())
            CaptionText.Value = _value >= 0 && _value < _options.Count ? _options[_value] : "";
    }
}

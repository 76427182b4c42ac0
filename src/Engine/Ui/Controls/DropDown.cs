namespace Engine;

/// <summary>Lets the player choose one of several options from a list that opens below the control.</summary>
public class DropDown : Selectable, IPointerClick, ISubmit, ICancel
{
    readonly List<string> _options = [];
    int _value;
    SceneObject? _cover;

    /// <summary>Text that shows the chosen option.</summary>
    [field: Bound]
    public Text? CaptionText { get; set; }

    /// <summary>Inactive object that serves as the template for the list. It is copied each time the list opens.</summary>
    [field: Bound]
    public SceneObject? Template { get; set; }

    /// <summary>Row inside the list's template. The text on this row, or below it, shows an option.</summary>
    [field: Bound]
    public Toggle? ItemTemplate { get; set; }

    /// <summary>Texts of the options, from top to bottom.</summary>
    public IReadOnlyList<string> Options => _options;

    /// <summary>Index of the chosen option; -1 if there is none. Setting another value raises <see cref="OnValueChanged"/>.</summary>
    public int Value
    {
        get => _value;
        set => Set(value, raises: true);
    }

    /// <summary>Raised with the index of the option when another option is chosen.</summary>
    public GameEvent<int> OnValueChanged { get; } = new();

    /// <summary>Chooses an option without raising <see cref="OnValueChanged"/>.</summary>
    public void SetSilently(int value) => Set(value, raises: false);

    /// <summary>Adds options at the end of the list. The chosen option stays the same.</summary>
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

    /// <summary>Whether the list is open.</summary>
    public bool IsOpen => _cover.Exists() && !_cover.IsDying;

    /// <summary>Opens the list above everything else on the canvas.</summary>
    public void Open()
    {
        if (IsOpen || !IsActive || !IsInteractable || _options.Count == 0 || Object.GetAbove<Canvas>() is not { } canvas)
            return;
        if (!Template.Exists() || !ItemTemplate.Exists())
        {
            Log.Warning("interface", $"The drop-down '{Object.Name}' has no template for its list.");
            return;
        }
        // An invisible area behind the list closes the list when the player clicks anywhere else.
        _cover = new SceneObject(Object.Name + " List", canvas.Object, isUi: true);
        _cover.Rect.Fill();
        _cover.Add<HitArea>();
        _cover.Add<Button>().OnClick.Add(Close);
        _cover.Get<Button>()!.Navigation.Mode = NavigationMode.None;
        // Keys and game pad choose an option or cancel. They would otherwise select controls that the list covers.
        _cover.Add<FocusScope>();

        var list = Template.Clone(Template.Parent);
        var size = list.Rect.Size;
        var row = ItemTemplate.Object.Rect.Height;
        var item = FindTwin(list, ItemTemplate.Object);
        var content = item.Parent!;
        var frame = size.Y - (content.Parent?.Rect.Height ?? size.Y);
        list.SetParent(_cover);
        list.Rect.AnchorMin = new(0.5f);
        list.Rect.AnchorMax = new(0.5f);
        list.Rect.SizeDelta = new(size.X, Math.Min(size.Y, _options.Count * row + frame));
        list.Rect.Position = Template.Transform.Position;
        content.Rect.SetSize(1, _options.Count * row);
        var current = AddRows(item, row);
        list.Active = true;
        KeepInside(list.Rect, canvas.Rect);
        EventSystem.Current?.Select(current);
    }

    /// <summary>Closes the list without choosing an option.</summary>
    public void Close()
    {
        if (!IsOpen)
            return;
        var wasInside = EventSystem.Current?.Selected is { } selected && selected.GetAbove<DropDownRow>() is not null;
        _cover!.Destroy();
        _cover = null;
        if (wasInside && IsActive)
            Select();
    }

    internal void Choose(int option)
    {
        Close();
        Value = option;
    }

    /// <summary>Fills the list with its rows, and returns the row of the chosen option.</summary>
    SceneObject AddRows(SceneObject item, float height)
    {
        var current = item;
        for (var i = 0; i < _options.Count; i++)
        {
            var copy = item.Clone(item.Parent);
            copy.Name = $"{i}: {_options[i]}";
            copy.Rect.SetFromEdge(1, i * height, height);
            copy.Get<Toggle>()!.SetSilently(i == _value);
            if (copy.GetBelow<Text>() is { } text)
                text.Value = _options[i];
            var row = copy.Add<DropDownRow>();
            row.Owner = this;
            row.Option = i;
            copy.Active = true;
            if (i == Math.Max(0, _value))
                current = copy;
        }
        item.Active = false;
        return current;
    }

    /// <summary>Opens the list upwards if there is not enough space below.</summary>
    void KeepInside(LayoutRect list, LayoutRect canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4], own = stackalloc Vector3[4];
        list.GetWorldCorners(corners);
        if (canvas.ToLocal(corners[0]).Y >= canvas.Area.Y)
            return;
        Object.Rect.GetWorldCorners(own);
        list.Position += own[1] - corners[0] with { X = own[1].X };
    }

    /// <summary>Finds the object in the copied list that corresponds to an object in the template.</summary>
    SceneObject FindTwin(SceneObject copy, SceneObject thing) =>
        thing == Template ? copy : FindTwin(copy, thing.Parent!).Children[thing.SiblingIndex];
}

/// <summary>A row in an open list.</summary>
sealed class DropDownRow : Component, IPointerClick, ISubmit, ICancel
{
    public DropDown Owner = null!;
    public int Option;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Owner.Choose(Option);
    }

    public void OnSubmit(UiEvent e) => Owner.Choose(Option);

    public void OnCancel(UiEvent e) => Owner.OnCancel(e);
}

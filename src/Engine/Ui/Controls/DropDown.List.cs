namespace Engine;

public partial class DropDown
{
    SceneObject? _cover;

    /// <summary>Whether its list is shown.</summary>
    public bool IsOpen => _cover.Exists() && !_cover.IsDying;

    /// <summary>Shows the list above everything else on the canvas.</summary>
    public void Open()
    {
        if (IsOpen || !IsActive || !IsInteractable || _options.Count == 0 || Object.GetAbove<Canvas>() is not { } canvas)
            return;
        if (!Template.Exists() || !ItemTemplate.Exists())
        {
            Log.Warning("interface", $"The drop-down '{Object.Name}' has no template for its list.");
            return;
        }
        // A touch anywhere else meets the cover and closes the list.
        _cover = new SceneObject(Object.Name + " List", canvas.Object, isUi: true);
        _cover.Rect.Fill();
        _cover.Add<HitArea>();
        _cover.Add<Button>().OnClick.Add(Close);
        _cover.Get<Button>()!.Navigation.Mode = NavigationMode.None;

        var list = Template.Clone(Template.Parent);
        var (size, row) = (list.Rect.Size, ItemTemplate.Object.Rect.Height);
        var item = FindTwin(list, ItemTemplate.Object);
        var content = item.Parent!;
        var frame = size.Y - (content.Parent?.Rect.Height ?? size.Y);
        list.SetParent(_cover);
        list.Rect.AnchorMin = list.Rect.AnchorMax = new(0.5f);
        list.Rect.SizeDelta = new(size.X, Math.Min(size.Y, _options.Count * row + frame));
        list.Rect.Position = Template.Transform.Position;
        content.Rect.SetSize(1, _options.Count * row);
        var current = AddRows(item, row);
        list.Active = true;
        KeepInside(list.Rect, canvas.Rect);
        EventSystem.Current?.Select(current);
    }

    /// <summary>Closes the list without a choice.</summary>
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

    /// <summary>Fills the list and gives the row of the option that is chosen now.</summary>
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
            (row.Owner, row.Option) = (this, i);
            copy.Active = true;
            if (i == Math.Max(0, _value))
                current = copy;
        }
        item.Active = false;
        return current;
    }

    /// <summary>A list that would leave the screen below opens upwards.</summary>
    void KeepInside(LayoutRect list, LayoutRect canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4], own = stackalloc Vector3[4];
        list.GetWorldCorners(corners);
        if (canvas.ToLocal(corners[0]).Y >= canvas.Area.Y)
            return;
        Object.Rect.GetWorldCorners(own);
        list.Position += own[1] - corners[0] with { X = own[1].X };
    }

    /// <summary>The object at the same place below the copy as the given one below the template.</summary>
    SceneObject FindTwin(SceneObject copy, SceneObject thing) =>
        thing == Template ? copy : FindTwin(copy, thing.Parent!).Children[thing.SiblingIndex];
}

/// <summary>One option of an open list.</summary>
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

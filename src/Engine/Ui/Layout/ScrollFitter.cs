namespace Engine;

/// <summary>Makes the scroll view on the same object as high as its content, up to a limit.</summary>
public sealed class ScrollFitter : Component, ILayoutElement
{
    ScrollView? _view;

    /// <summary>Greatest height in canvas units. Higher content can be scrolled.</summary>
    [field: Bound]
    public float MaxHeight { get; set; } = 400;

    public int LayoutPriority => 1;

    public void Measure(int axis)
    {
        // Calculates the layout of the content here, because the surrounding layout does not include it. The width must be known first.
        if (axis == 1 && _view?.Content is { } content)
            LayoutPass.RunNow(content);
    }

    public LayoutSizes SizesOn(int axis) => axis == 0 || _view?.Content is not { } content ? LayoutSizes.None : new(-1, Math.Min(content.Height, MaxHeight), -1);

    protected override void OnEnable()
    {
        _view = Get<ScrollView>();
        _view?.OnValueChanged.Add(Follow);
    }

    protected override void OnDisable() => _view?.OnValueChanged.Remove(Follow);

    void Follow(Vector2 position) => LayoutPass.Mark(this);
}

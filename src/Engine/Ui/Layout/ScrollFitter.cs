namespace Engine;

/// <summary>Makes the scroll view on its object as high as its content, up to a limit.</summary>
public sealed class ScrollFitter : Component, ILayoutElement
{
    ScrollView? _view;

    /// <summary>Greatest height in canvas units; higher content scrolls.</summary>
    [field: Bound]
    public float MaxHeight { get; set; } = 400;

    public int LayoutPriority => 1;

    public void Measure(int axis)
    {
        // The outer layout does not reach the content, so it is laid out here, once its width is known.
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

namespace Engine;

/// <summary>Shows a part of a larger content, which the player scrolls by dragging, flicking or turning the mouse wheel.</summary>
[HookOrder(Late = 800)]
public partial class ScrollView : FocusGroup, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>Content that is scrolled.</summary>
    [field: Bound]
    public LayoutRect? Content { get; set; }

    /// <summary>Rectangle through which the content is visible; null for the view's own rectangle.</summary>
    [field: Bound]
    public LayoutRect? Viewport { get; set; }

    /// <summary>Whether the content can be scrolled horizontally.</summary>
    [field: Bound]
    public bool Horizontal { get; set; }

    /// <summary>Whether the content can be scrolled vertically.</summary>
    [field: Bound]
    public bool Vertical { get; set; } = true;

    /// <summary>Whether the player can pull the content a little beyond its ends. It then swings back.</summary>
    [field: Bound]
    public bool IsElastic { get; set; } = true;

    /// <summary>Whether the content keeps moving for a while after the player has let go of it.</summary>
    [field: Bound]
    public bool Inertia { get; set; } = true;

    /// <summary>Share of the content's speed that remains after one second.</summary>
    [field: Bound]
    public float Slowing { get; set; } = 0.135f;

    /// <summary>Canvas units that the content scrolls with each notch of the mouse wheel.</summary>
    [field: Bound]
    public float WheelStep { get; set; } = 80;

    /// <summary>Horizontal scroll bar.</summary>
    [field: Bound]
    public ScrollBar? HorizontalBar
    {
        get;
        set
        {
            Follow(false);
            field = value;
            Follow(IsLive);
        }
    }

    /// <summary>Vertical scroll bar.</summary>
    [field: Bound]
    public ScrollBar? VerticalBar
    {
        get;
        set
        {
            Follow(false);
            field = value;
            Follow(IsLive);
        }
    }

    /// <summary>Whether a scroll bar is hidden while the whole content is visible.</summary>
    [field: Bound]
    public bool HidesBars { get; set; } = true;

    /// <summary>Chosen row or tab. Left and right lead to it from beside the list; if it is null, to the nearest row.</summary>
    public Selectable? ChosenRow { get; set; }

    /// <summary>Speed of the content in canvas units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Raised with the normalised position when the content scrolls, or when the size of content or view changes.</summary>
    public GameEvent<Vector2> OnValueChanged { get; } = new();

    /// <summary>Rectangle through which the content is visible.</summary>
    public LayoutRect View => Viewport ?? Object.Rect;

    /// <summary>Scroll position, from (0, 0) at the lower left end of the content to (1, 1) at its upper right end.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            SetNormalizedPosition(value.X, 0);
            SetNormalizedPosition(value.Y, 1);
        }
    }

    /// <summary>Horizontal scroll position, from 0 (left end) to 1 (right end).</summary>
    public float HorizontalNormalizedPosition
    {
        get => NormalizedOn(0);
        set => SetNormalizedPosition(value, 0);
    }

    /// <summary>Vertical scroll position, from 0 (bottom) to 1 (top).</summary>
    public float VerticalNormalizedPosition
    {
        get => NormalizedOn(1);
        set => SetNormalizedPosition(value, 1);
    }

    /// <summary>Stops the content if it is still moving.</summary>
    public void StopMovement() => Velocity = Vector2.Zero;

    /// <summary>
    /// Scrolls to a normalised position on one axis. Pending layouts are calculated first, because they may change the size of the content.
    /// </summary>
    protected virtual void SetNormalizedPosition(float value, int axis)
    {
        if (Content is null)
            return;
        LayoutPass.Run();
        var view = View.Area;
        var content = ContentArea;
        var start = view.Min[axis] - value * (content.Size[axis] - view.Size[axis]);
        var move = start - content.Min[axis];
        if (Math.Abs(move) < 0.01f)
            return;
        var place = Content.LocalPosition;
        place[axis] += move;
        Content.LocalPosition = place;
        Velocity = LayoutRect.With(Velocity, axis, 0);
    }

    /// <summary>Moves the content, but only on axes on which it can be scrolled.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        if (Content is null)
            return;
        var now = Content.AnchoredPosition;
        Content.AnchoredPosition = new(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    /// <summary>Area of the content, relative to the view.</summary>
    Rectangle ContentArea
    {
        get
        {
            if (Content is null)
                return default;
            Span<Vector3> corners = stackalloc Vector3[4];
            Content.GetWorldCorners(corners);
            Matrix4x4.Invert(View.World, out var toView);
            var min = new Vector2(float.MaxValue);
            var max = new Vector2(float.MinValue);
            foreach (var corner in corners)
            {
                var at = Vector3.Transform(corner, toView);
                min = Vector2.Min(min, new(at.X, at.Y));
                max = Vector2.Max(max, new(at.X, at.Y));
            }
            return Rectangle.Between(min, max);
        }
    }

    float NormalizedOn(int axis)
    {
        var view = View.Area;
        var content = ContentArea;
        var hidden = content.Size[axis] - view.Size[axis];
        return hidden > 0.01f ? (view.Min[axis] - content.Min[axis]) / hidden : axis;
    }
}

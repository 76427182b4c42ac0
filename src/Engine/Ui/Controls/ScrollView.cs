namespace Engine;

/// <summary>Shows a part of something larger, which the player pulls, flicks or turns by the wheel.</summary>
[HookOrder(Late = 800)]
public partial class ScrollView : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>What is moved.</summary>
    [field: Bound]
    public LayoutRect? Content { get; set; }

    /// <summary>The window through which the content is seen; without one it is the own rectangle.</summary>
    [field: Bound]
    public LayoutRect? Viewport { get; set; }

    /// <summary>Whether it scrolls to the sides.</summary>
    [field: Bound]
    public bool Horizontal { get; set; }

    /// <summary>Whether it scrolls up and down.</summary>
    [field: Bound]
    public bool Vertical { get; set; } = true;

    /// <summary>Whether the content can be pulled a little beyond its ends and swings back.</summary>
    [field: Bound]
    public bool IsElastic { get; set; } = true;

    /// <summary>Whether it runs on when it is let go.</summary>
    [field: Bound]
    public bool Inertia { get; set; } = true;

    /// <summary>The part of its speed that is left after a second.</summary>
    [field: Bound]
    public float Slowing { get; set; } = 0.135f;

    /// <summary>Canvas units for a notch of the wheel.</summary>
    [field: Bound]
    public float WheelStep { get; set; } = 80;

    /// <summary>Shows and sets how far it has scrolled to the side.</summary>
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

    /// <summary>Shows and sets how far it has scrolled down.</summary>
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

    /// <summary>Whether a bar is hidden while everything is in view.</summary>
    [field: Bound]
    public bool HidesBars { get; set; } = true;

    /// <summary>Canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Raised with the normalized position when it, the content's size or the view's changes.</summary>
    public GameEvent<Vector2> OnValueChanged { get; } = new();

    /// <summary>The rectangle through which the content is seen.</summary>
    public LayoutRect View => Viewport ?? Object.Rect;

    /// <summary>Where the view is on the content: (0, 0) is the lower left end, (1, 1) the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalNormalizedPosition, VerticalNormalizedPosition);
        set
        {
            SetNormalizedPosition(value.X, 0);
            SetNormalizedPosition(value.Y, 1);
        }
    }

    /// <summary>0 is the left end, 1 the right one.</summary>
    public float HorizontalNormalizedPosition
    {
        get => NormalizedOn(0);
        set => SetNormalizedPosition(value, 0);
    }

    /// <summary>0 is the bottom, 1 the top.</summary>
    public float VerticalNormalizedPosition
    {
        get => NormalizedOn(1);
        set => SetNormalizedPosition(value, 1);
    }

    /// <summary>Ends the movement that goes on by itself.</summary>
    public void StopMovement() => Velocity = Vector2.Zero;

    /// <summary>Moves the content along one axis so that the view stands at a part of it. Lays out first what waits for it.</summary>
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

    /// <summary>Moves the content, but only on axes that scroll.</summary>
    protected virtual void SetContentPosition(Vector2 position)
    {
        if (Content is null)
            return;
        var now = Content.AnchoredPosition;
        Content.AnchoredPosition = new(Horizontal ? position.X : now.X, Vertical ? position.Y : now.Y);
    }

    /// <summary>The content's area in the space of the view.</summary>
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

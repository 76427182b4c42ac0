namespace Engine;

/// <summary>
/// Rectangle of an interface object, relative to that of its parent. The y axis points up. Changes take effect at once, even within a
/// frame.
/// </summary>
public sealed class LayoutRect : Transform
{
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _position, _sizeDelta = new(100);
    float _depth;

    internal LayoutRect(SceneObject owner) : base(owner) { }

    /// <summary>Lower left anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>Upper right anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>Point of the rectangle that its position refers to and around which it rotates, as fractions of its own size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>Difference between the rectangle's size and that of the area between the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>Position of the pivot, relative to the corresponding point in the area between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _position;
        set
        {
            if (_position == value)
                return;
            _position = value;
            Changed();
        }
    }

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _position - _sizeDelta * _pivot;
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            AnchoredPosition += moved * (Vector2.One - _pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _position + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            AnchoredPosition += moved * _pivot;
        }
    }

    /// <summary>Current size in canvas units.</summary>
    public Vector2 Size => _anchorMin == _anchorMax ? _sizeDelta : _sizeDelta + (_anchorMax - _anchorMin) * ParentSize;

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>Area of the rectangle in its own coordinates, whose origin is the pivot.</summary>
    public Rectangle Area
    {
        get
        {
            var size = Size;
            return new(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Rectangle of the parent; null if there is none.</summary>
    public LayoutRect? Parent => Object.Parent?.Transform as LayoutRect;

    /// <summary>Offset at which the object and everything below it are drawn. Layout and clicks are not affected.</summary>
    public Vector2 Nudge
    {
        get;
        set
        {
            if (field == value)
                return;
            if (field == Vector2.Zero || value == Vector2.Zero)
                UiChanges.Structure++;
            field = value;
            UiChanges.Content++;
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + _position, _depth);
        set
        {
            _depth = value.Z;
            _position = new Vector2(value.X, value.Y) - AnchorPoint;
            Changed();
        }
    }

    /// <summary>Makes the rectangle fill its parent, with the given distance from each edge.</summary>
    public void Fill(float inset = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(inset);
        OffsetMax = new(-inset);
    }

    /// <summary>Sets the width (axis 0) or height (axis 1), whatever the anchors are.</summary>
    public void SetSize(int axis, float size)
    {
        var parent = _anchorMin == _anchorMax ? 0 : ParentSize[axis];
        SizeDelta = With(_sizeDelta, axis, size - (_anchorMax[axis] - _anchorMin[axis]) * parent);
    }

    /// <summary>Sets the size on one axis, and the distance from the parent's left edge (axis 0) or top edge (axis 1).</summary>
    public void SetFromEdge(int axis, float distance, float size)
    {
        var edge = axis == 0 ? 0 : 1;
        AnchorMin = With(_anchorMin, axis, edge);
        AnchorMax = With(_anchorMax, axis, edge);
        SizeDelta = With(_sizeDelta, axis, size);
        AnchoredPosition = With(_position, axis, axis == 0 ? distance + size * _pivot.X : -distance - size * (1 - _pivot.Y));
    }

    /// <summary>Returns the corners in the rectangle's own coordinates: lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var area = Area;
        corners[0] = new(area.X, area.Y, 0);
        corners[1] = new(area.X, area.YMax, 0);
        corners[2] = new(area.XMax, area.YMax, 0);
        corners[3] = new(area.XMax, area.Y, 0);
    }

    /// <summary>Returns the corners in world coordinates: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        GetLocalCorners(corners);
        var world = World;
        for (var i = 0; i < 4; i++)
            corners[i] = Vector3.Transform(corners[i], world);
    }

    public override void CopyFrom(Transform other)
    {
        if (other is LayoutRect rect)
        {
            _anchorMin = rect._anchorMin;
            _anchorMax = rect._anchorMax;
            _pivot = rect._pivot;
            _position = rect._position;
            _sizeDelta = rect._sizeDelta;
            _depth = rect._depth;
        }
        base.CopyFrom(other);
        LayoutPass.Mark(this);
    }

    internal bool IsMarked { get; set; }

    /// <summary>Returns a copy of a vector in which one coordinate is replaced.</summary>
    internal static Vector2 With(Vector2 vector, int axis, float value) => axis == 0 ? new(value, vector.Y) : new(vector.X, value);

    protected internal override void Changed()
    {
        UiChanges.Content++;
        base.Changed();
    }

    protected internal override void ChildrenChanged()
    {
        UiChanges.Structure++;
        LayoutPass.Mark(this);
    }

    protected internal override void ComponentChanged(Component component)
    {
        if (component is Graphic or GroupState or RectMask)
            UiChanges.Structure++;
        if (component is ILayoutElement or ILayoutController or ILayoutIgnorer)
            LayoutPass.Mark(this);
    }

    Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not { } parent)
                return Vector2.Zero;
            return (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot) * parent.Size;
        }
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Changed();
        LayoutPass.Mark(this);
    }
}

namespace Engine;

/// <summary>Direction in which the value of a slider or scroll bar increases.</summary>
public enum SlideDirection { Right, Left, Up, Down }

/// <summary>Base class for controls with a handle that the player drags along a track.</summary>
public abstract class Slidable : Selectable, IPotentialDrag, IBeginDrag, IDrag, IPointerClick
{
    Vector2 _grip;

    /// <summary>Whether a finger on this control may still turn out to scroll the list around it.</summary>
    bool _isUndecided;

    /// <summary>Direction in which the value increases.</summary>
    [field: Bound]
    public SlideDirection Direction
    {
        get;
        set
        {
            field = value;
            RefreshHandle();
        }
    }

    /// <summary>Handle that the player drags. It moves within its parent.</summary>
    [field: Bound]
    public LayoutRect? Handle { get; set; }

    /// <summary>Position of the handle on its track, from 0 (lowest value) to 1 (highest value).</summary>
    protected abstract float Position { get; set; }

    /// <summary>Length of the handle as a share of its track, 0 to 1.</summary>
    protected virtual float HandleSize => 0;

    /// <summary>Distance that the handle moves with one press of a key or game pad button, as a share of its track.</summary>
    protected virtual float Step => 0.1f;

    int Axis => Direction is SlideDirection.Right or SlideDirection.Left ? 0 : 1;

    bool IsReversed => Direction is SlideDirection.Left or SlideDirection.Down;

    public virtual void OnPotentialDrag(PointerEvent e)
    {
        e.UsesDragThreshold = _isUndecided;
        if (_isUndecided)
            Object.GetAbove<ScrollView>()!.OnPotentialDrag(e);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        _isUndecided = e.IsFinger && Object.GetAbove<ScrollView>() is { } list && (Axis == 0 ? list.Vertical : list.Horizontal);
        if (!MaySlide(e))
            return;
        // A press on the handle starts to drag it from where it is. A press elsewhere on the track moves the handle to the pointer first.
        var isOnHandle = ScreenSpace.TryGetLocal(Handle!, e.Position, e.PressCamera, out var local) && Handle!.Area.Contains(local);
        _grip = isOnHandle ? local - Handle!.Area.Center : Vector2.Zero;
        if (!isOnHandle && !_isUndecided)
            MoveTo(e);
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (_isUndecided)
            ScrollView.TakeDrag(this, e);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (_isUndecided && MaySlide(e))
            MoveTo(e);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (MaySlide(e))
            MoveTo(e);
    }

    /// <summary>Whether keys and game pad move on to the next control when the handle is at the end of its track.</summary>
    protected virtual bool LeadsOn => false;

    public override void OnMove(MoveEvent e)
    {
        var isAlong = e.Direction is MoveDirection.Left or MoveDirection.Right == (Axis == 0);
        if (!isAlong || !IsInteractable || e.Direction == MoveDirection.None)
        {
            base.OnMove(e);
            return;
        }
        var isForward = e.Direction is MoveDirection.Right or MoveDirection.Up;
        var next = Math.Clamp(Position + (isForward != IsReversed ? Step : -Step), 0, 1);
        if (next == Position && LeadsOn)
            base.OnMove(e);
        else
            Position = next;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        RefreshHandle();
    }

    /// <summary>Moves the handle to the position for the current value.</summary>
    protected virtual void RefreshHandle()
    {
        if (Handle is null)
            return;
        var start = Position * (1 - HandleSize);
        SetAnchors(Handle, start, start + HandleSize);
    }

    /// <summary>Stretches a rectangle from one position of the track to another.</summary>
    protected void SetAnchors(LayoutRect rect, float from, float to)
    {
        if (IsReversed)
            (from, to) = (1 - to, 1 - from);
        rect.AnchorMin = LayoutRect.With(rect.AnchorMin, Axis, from);
        rect.AnchorMax = LayoutRect.With(rect.AnchorMax, Axis, to);
    }

    // A press with the confirm key has no place to which the handle could move.
    bool MaySlide(PointerEvent e) => e.Button == PointerButton.Left && e.PressHit is not null && IsActive && IsInteractable && Handle?.Parent is not null;

    void MoveTo(PointerEvent e)
    {
        var area = Handle!.Parent!;
        if (!ScreenSpace.TryGetLocal(area, e.Position, e.PressCamera, out var local))
            return;
        var room = area.Size[Axis] * (1 - HandleSize);
        if (room <= 0)
            return;
        var start = (local - _grip - area.Area.Min)[Axis] - area.Size[Axis] * HandleSize / 2;
        var position = Math.Clamp(start / room, 0, 1);
        Position = IsReversed ? 1 - position : position;
    }
}

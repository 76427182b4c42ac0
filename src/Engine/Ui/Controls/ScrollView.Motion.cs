namespace Engine;

public partial class ScrollView
{
    /// <summary>Stiffness of the spring that pulls the content back after the player has scrolled beyond its end.</summary>
    const float Stiffness = 16;

    /// <summary>Seconds after which a finger that rests on a control means that control, not the list around it.</summary>
    const double RestTime = 0.4;

    /// <summary>Greatest speed, in canvas units per second, at which players still meet the row that they aim at.</summary>
    const float Aimable = 300;

    int? _pointer;
    Vector2 _grip, _gripPosition, _lastPosition;
    (Vector2 Position, Rectangle View, Rectangle Content) _reported = (new(float.NaN), default, default);

    /// <summary>Whether the content moves by itself, too fast to aim at anything in it.</summary>
    internal bool IsRunning => _pointer is null && Velocity.Length() > Aimable;

    public virtual void OnPotentialDrag(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            StopMovement();
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsActive || Content is null || !ScreenSpace.TryGetLocal(View, e.Position, e.PressCamera, out _grip))
            return;
        _gripPosition = Content.AnchoredPosition;
        _pointer = e.PointerId;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (_pointer != e.PointerId || !IsActive || Content is null || !ScreenSpace.TryGetLocal(View, e.Position, e.PressCamera, out var local))
            return;
        var position = _gripPosition + local - _grip;
        var beyond = Beyond(position - Content.AnchoredPosition);
        position -= beyond;
        if (IsElastic)
            position += new Vector2(Stretched(beyond.X, View.Width), Stretched(beyond.Y, View.Height));
        SetContentPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (_pointer == e.PointerId)
            _pointer = null;
    }

    /// <summary>
    /// Lets the list around a control take over a drag that a finger begins on the control, if the finger moves in the list's direction and
    /// has not rested before. Otherwise players could not scroll where a list is full of such controls. Returns false if the drag remains
    /// with the control.
    /// </summary>
    internal static bool TakeDrag(Selectable control, PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        if (!e.IsFinger || Clock.Now > e.ClickTime + RestTime || control.Object.GetAbove<ScrollView>() is not { } list
            || !(way.X > way.Y ? list.Horizontal : list.Vertical))
            return false;
        e.DragTarget = list.Object;
        return EventKinds.BeginDrag.Send(list.Object, e);
    }

    public virtual void OnScroll(PointerEvent e)
    {
        if (!IsActive || Content is null)
            return;
        var notches = Vertical ? e.ScrollDelta : new(e.ScrollDelta.X == 0 ? e.ScrollDelta.Y : e.ScrollDelta.X, 0);
        var move = new Vector2(Horizontal ? notches.X : 0, Vertical ? -notches.Y : 0) * WheelStep;
        StopMovement();
        SetContentPosition(Content.AnchoredPosition + move - Beyond(move));
    }

    protected override void OnEnable() => Follow(true);

    protected override void OnDisable()
    {
        Follow(false);
        _pointer = null;
        Velocity = Vector2.Zero;
    }

    protected override void OnLateUpdate()
    {
        if (Content is null)
            return;
        LayoutPass.Run();
        var seconds = (float)Clock.Delta;
        if (_pointer is not null)
        {
            if (Inertia && seconds > 0)
                Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - _lastPosition) / seconds, Math.Min(1, seconds * 10));
        }
        else
            RunOn(seconds);
        _lastPosition = Content.AnchoredPosition;
        Report();
    }

    /// <summary>Reports the new position at once, so that lists that create their rows while scrolling already have the next row.</summary>
    internal void CatchUp()
    {
        if (Content is null)
            return;
        LayoutPass.Run();
        Report();
        LayoutPass.Run();
    }

    void RunOn(float seconds)
    {
        var beyond = Beyond(Vector2.Zero);
        if (beyond.Y == 0 && !_isAtLine && Math.Abs(Velocity.Y) < Slow && (Velocity.Y != 0 || Clock.Now - _movedAt > Calm))
        {
            beyond.Y = PastLine();
            _isAtLine = beyond.Y == 0;
        }
        if (beyond == Vector2.Zero && Velocity == Vector2.Zero)
            return;
        var position = Content!.AnchoredPosition;
        var velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            if (beyond[axis] != 0 && IsElastic)
            {
                // Uses the exact solution for a damped spring, which stays stable even if a frame takes long.
                var pull = velocity[axis] + Stiffness * beyond[axis];
                var fade = MathF.Exp(-Stiffness * seconds);
                var left = (beyond[axis] + pull * seconds) * fade;
                velocity[axis] = (velocity[axis] - Stiffness * pull * seconds) * fade;
                if (Math.Abs(left) < 0.1f)
                {
                    left = 0;
                    velocity[axis] = 0;
                }
                position[axis] += left - beyond[axis];
            }
            else if (Inertia)
            {
                velocity[axis] *= MathF.Pow(Slowing, seconds);
                if (Math.Abs(velocity[axis]) < 1)
                    velocity[axis] = 0;
                position[axis] += velocity[axis] * seconds;
            }
            else
                velocity[axis] = 0;
        }
        if (!IsElastic)
            position -= Beyond(position - Content.AnchoredPosition);
        Velocity = new(Horizontal ? velocity.X : 0, Vertical ? velocity.Y : 0);
        SetContentPosition(position);
    }

    /// <summary>
    /// Returns how far the content would be scrolled beyond its ends after a movement. Content that is smaller than the view stays at the
    /// view's upper left corner.
    /// </summary>
    protected Vector2 Beyond(Vector2 move)
    {
        var view = View.Area;
        var content = ContentArea;
        var beyond = Vector2.Zero;
        if (Horizontal)
        {
            var left = content.X + move.X - view.X;
            var right = content.XMax + move.X - view.XMax;
            beyond.X = left > 0 ? left : right < 0 ? Math.Max(right, left) : 0;
        }
        if (Vertical)
        {
            var top = content.YMax + move.Y - view.YMax;
            var bottom = content.Y + move.Y - view.Y;
            beyond.Y = top < 0 ? top : bottom > 0 ? Math.Min(bottom, top) : 0;
        }
        return new(Math.Abs(beyond.X) < 0.001f ? 0 : beyond.X, Math.Abs(beyond.Y) < 0.001f ? 0 : beyond.Y);
    }

    static float Stretched(float beyond, float size) =>
        size <= 0 ? 0 : (1 - 1 / (Math.Abs(beyond) * 0.55f / size + 1)) * size * Math.Sign(beyond);

    void Report()
    {
        var now = (Content!.AnchoredPosition, View.Area, ContentArea);
        if (now == _reported)
            return;
        _reported = now;
        Show(HorizontalBar, 0, now.Item2, now.Item3);
        Show(VerticalBar, 1, now.Item2, now.Item3);
        OnValueChanged.Raise(NormalizedPosition);
        FadeEdges(now.Item2);
        _isAtLine = false;
        _movedAt = Clock.Now;
    }

    void Show(ScrollBar? bar, int axis, Rectangle view, Rectangle content)
    {
        if (!bar.Exists())
            return;
        var isNeeded = content.Size[axis] > view.Size[axis] + 0.01f;
        bar.Size = isNeeded ? view.Size[axis] / content.Size[axis] : 1;
        bar.SetSilently(NormalizedOn(axis));
        if (HidesBars)
            bar.Object.Active = isNeeded;
    }

    void Follow(bool follows)
    {
        HorizontalBar?.OnValueChanged.Remove(FollowHorizontalBar);
        VerticalBar?.OnValueChanged.Remove(FollowVerticalBar);
        if (!follows)
            return;
        HorizontalBar?.OnValueChanged.Add(FollowHorizontalBar);
        VerticalBar?.OnValueChanged.Add(FollowVerticalBar);
    }

    void FollowHorizontalBar(float value) => HorizontalNormalizedPosition = value;

    void FollowVerticalBar(float value) => VerticalNormalizedPosition = value;
}

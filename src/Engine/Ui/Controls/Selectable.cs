namespace Engine;

/// <summary>The look that a control has at the moment.</summary>
public enum ControlState { Normal, Hovered, Pressed, Selected, Disabled }

/// <summary>A control that can be pressed and selected.</summary>
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect, IMove
{
    const float Overlapping = 0.2f;

    bool _isHovered, _isPressed, _isSelected;

    /// <summary>Its own switch; see <see cref="IsInteractable"/> for whether it reacts.</summary>
    [field: Bound]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (!value)
            {
                _isHovered = false;
                _isPressed = false;
            }
            RefreshLook();
        }
    } = true;

    /// <summary>The graphic that shows the states.</summary>
    [field: Bound]
    public Graphic? TargetGraphic { get; set; }

    /// <summary>How the states look.</summary>
    [field: Bound]
    public ControlLook Look { get; set; } = new();

    /// <summary>Where keys and pad go from here.</summary>
    [field: Bound]
    public Navigation Navigation { get; set; } = new();

    /// <summary>Which of its looks it has now.</summary>
    public ControlState State =>
        !Interactable || Get<GroupState>() is { Enabled: true } group && !(group.Interactable && group.BlocksInput) ? ControlState.Disabled
        : _isPressed ? ControlState.Pressed
        : _isHovered ? ControlState.Hovered
        : _isSelected ? ControlState.Selected
        : ControlState.Normal;

    /// <summary>Whether it reacts: its own switch and every group above it say so.</summary>
    public virtual bool IsInteractable => Interactable && GroupState.LetsReact(Object);

    /// <summary>Makes it the control that keys and pad act on.</summary>
    public virtual void Select() => EventSystem.Current?.Select(Object);

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        if (IsInteractable && Navigation.Mode != NavigationMode.None)
            Select();
        _isPressed = IsInteractable;
        RefreshLook();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        _isPressed = false;
        RefreshLook();
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        // Fingers leave no shadow of themselves when they are gone.
        _isHovered = IsInteractable && e.PointerId is < 0 or PointerEvent.Mouse;
        RefreshLook();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        _isHovered = false;
        RefreshLook();
    }

    public virtual void OnSelect(UiEvent e)
    {
        _isSelected = true;
        RefreshLook();
    }

    public virtual void OnDeselect(UiEvent e)
    {
        _isSelected = false;
        RefreshLook();
    }

    public virtual void OnMove(MoveEvent e)
    {
        if (FindNeighbour(e.Direction) is { } neighbour)
            neighbour.Select();
    }

    protected override void OnEnable() => RefreshLook();

    protected override void OnDisable()
    {
        _isHovered = false;
        _isPressed = false;
        _isSelected = false;
        if (EventSystem.Current is { } events && events.Selected == Object)
            events.Select(null);
        RefreshLook();
    }

    /// <summary>Shows the state that it has now.</summary>
    protected internal virtual void RefreshLook()
    {
        // A control may be filled before it is added to its object.
        if (Object is not null)
            Look.Show(this, State);
    }

    /// <summary>The control that keys or pad reach from here in a direction, or none.</summary>
    public Selectable? FindNeighbour(MoveDirection direction)
    {
        var named = direction switch
        {
            MoveDirection.Left => Navigation.Left,
            MoveDirection.Up => Navigation.Up,
            MoveDirection.Right => Navigation.Right,
            MoveDirection.Down => Navigation.Down,
            _ => null,
        };
        if (named.Exists() && named.CanBeReached)
            return named;
        return Navigation.Mode is NavigationMode.Automatic or NavigationMode.Row ? FindNearest(direction) : null;
    }

    /// <summary>
    /// The control below an object that can be used now, by keys and pad as well, and lies nearest to a screen point. Nobody
    /// comes to a text by chance, nor to a button in a corner.
    /// </summary>
    public static Selectable? FindNearest(SceneObject below, Vector2 screen) => below.GetAllBelow<Selectable>(withInactive: false)
        .FindAll(control => control is not (ScrollBar or InputField) && control.Object.HasRect && control.CanBeReached
            && control.Navigation.Mode != NavigationMode.Row && control.Get<GroupState>() is not { BlocksInput: false } && !IsScrolledAway(control, from: null))
        .MinBy(control => Vector2.Distance(Center(ScreenArea(control.Object.Rect)), screen));

    /// <summary>Whether keys and pad may come here at all.</summary>
    protected internal virtual bool CanBeReached => IsActive && IsInteractable && Navigation.Mode != NavigationMode.None;

    Selectable? FindNearest(MoveDirection direction)
    {
        var way = direction switch
        {
            MoveDirection.Left => -Vector2.UnitX,
            MoveDirection.Up => Vector2.UnitY,
            MoveDirection.Right => Vector2.UnitX,
            MoveDirection.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        if (way == Vector2.Zero || !Object.HasRect)
            return null;
        var list = Object.GetAbove<ScrollView>();
        list?.CatchUp();
        var (min, max) = ScreenArea(Object.Rect);
        var from = (min + max) / 2 + way * (max - min) / 2;
        var best = default(Selectable);
        var bestRank = Rank.None;
        var bestScore = 0f;
        var others = Object.GetAbove<FocusScope>() is { } scope
            ? scope.Object.GetAllBelow<Selectable>(withInactive: false)
            : Canvas.All.SelectMany(canvas => canvas.Object.GetAllBelow<Selectable>(withInactive: false));
        foreach (var other in others)
        {
            if (other == this || !other.Object.HasRect || !other.CanBeReached)
                continue;
            var (otherMin, otherMax) = ScreenArea(other.Object.Rect);
            // Buttons on a row lie beside its middle.
            var isOnThis = way.X != 0 && other.Object.Parent?.GetAbove<Selectable>() == this;
            var offset = (otherMin + otherMax) / 2 - (isOnThis ? (min + max) / 2 : from);
            var ahead = Vector2.Dot(way, offset);
            if (ahead <= 0)
                continue;
            // Near and straight ahead is best: the farther aside, the more its distance counts. What overlaps lies hardly aside.
            var gap = Vector2.Max(Vector2.Max(otherMin - max, min - otherMax), Vector2.Zero);
            var gapAside = Vector2.Dot(Vector2.One - Vector2.Abs(way), gap);
            var keepsToRow = Navigation.Mode == NavigationMode.Row || other.Navigation.Mode == NavigationMode.Row;
            if (keepsToRow && way.X != 0 && gapAside > 0)
                continue;
            // A list lies beside this as far as it is open, though its rows may end above.
            if (way.X != 0 && gapAside > 0 && other.Object.GetAbove<ScrollView>() is { } column && column != list)
            {
                var (viewMin, viewMax) = ScreenArea(column.View);
                gapAside = Math.Min(gapAside, Math.Max(0, Math.Max(viewMin.Y - max.Y, min.Y - viewMax.Y)));
            }
            var aside = gapAside + Vector2.Dot(Vector2.One - Vector2.Abs(way), Vector2.Abs(offset)) * Overlapping;
            var score = ahead / (ahead * ahead + aside * aside);
            var rank = RankOf(other, list, ahead, Vector2.Dot(Vector2.Abs(way), gap), gapAside);
            if ((rank > bestRank || rank == bestRank && score > bestScore) && !IsScrolledAway(other, list))
            {
                best = other;
                bestRank = rank;
                bestScore = score;
            }
        }
        return best;
    }

    enum Rank { None, Aside, Beside, Ahead, NextRow }

    // A list is walked to its end before it is left. What reaches back beside this control, as a wide row below a button does, lies in another direction.
    // What lies more aside than ahead is only taken if there is nothing else.
    static Rank RankOf(Selectable other, ScrollView? list, float ahead, float gapAhead, float gapAside)
    {
        if (gapAside > ahead)
            return Rank.Aside;
        if (gapAside > 0)
            return gapAhead > 0 ? Rank.Ahead : Rank.Beside;
        return list is not null && other.Object.GetAbove<ScrollView>() == list ? Rank.NextRow : Rank.Ahead;
    }

    // What a list hides is reached from within that list alone. Its bars stay where they are, mostly beside what it shows.
    static bool IsScrolledAway(Selectable control, ScrollView? from)
    {
        if (control.Object.GetAbove<ScrollView>() is not { } list || list == from || control == list.VerticalBar || control == list.HorizontalBar)
            return false;
        var (min, max) = ScreenArea(list.View);
        var center = Center(ScreenArea(control.Object.Rect));
        return center != Vector2.Clamp(center, min, max);
    }

    static Vector2 Center((Vector2 Min, Vector2 Max) area) => (area.Min + area.Max) / 2;

    static (Vector2 Min, Vector2 Max) ScreenArea(LayoutRect rect) => ScreenSpace.AreaOf(rect, rect.Object.GetAbove<Canvas>()?.Camera);
}

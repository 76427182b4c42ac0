namespace Engine;

/// <summary>States of a control, each with its own appearance.</summary>
public enum ControlState { Normal, Hovered, Pressed, Selected, Disabled }

/// <summary>Base class for controls that can be pressed and selected.</summary>
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect, IMove
{
    const float Overlapping = 0.2f, Uncentred = 0.1f;

    bool _isHovered, _isPressed, _isSelected;

    /// <summary>
    /// Control from which a key has just led here, and the direction back to it. Each move can so be undone, also from a control at an
    /// angle.
    /// </summary>
    (Selectable Control, MoveDirection Direction)? _wayBack;

    /// <summary>Whether the control itself is enabled. See <see cref="IsInteractable"/> for whether it reacts to input.</summary>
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

    /// <summary>Graphic whose appearance changes with the control's state.</summary>
    [field: Bound]
    public Graphic? TargetGraphic { get; set; }

    /// <summary>Appearance of the control in its states.</summary>
    [field: Bound]
    public ControlLook Look { get; set; } = new();

    /// <summary>Controls that keys and game pad reach from this control.</summary>
    [field: Bound]
    public Navigation Navigation { get; set; } = new();

    /// <summary>Current state of the control.</summary>
    public ControlState State =>
        !Interactable || Get<GroupState>() is { Enabled: true } group && !(group.Interactable && group.BlocksInput) ? ControlState.Disabled
        : _isPressed ? ControlState.Pressed
        : _isHovered ? ControlState.Hovered
        : _isSelected ? ControlState.Selected
        : ControlState.Normal;

    /// <summary>Whether the control reacts to input: it is enabled, and so are all groups above it.</summary>
    public virtual bool IsInteractable => Interactable && GroupState.LetsReact(Object);

    /// <summary>Selects this control, so that keys and game pad act on it.</summary>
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
        // Highlights the control only for a mouse. A finger cannot hover, so the highlight would stay after the touch.
        _isHovered = IsInteractable && !e.IsFinger;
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
        _wayBack = null;
        RefreshLook();
    }

    public virtual void OnMove(MoveEvent e)
    {
        var wayBack = _wayBack is { } way && way.Direction == e.Direction && way.Control.Exists() && way.Control.CanBeReached ? way.Control : null;
        if ((wayBack ?? FindNeighbour(e.Direction)) is not { } neighbour)
            return;
        // A held key stops at the end of a list, because players would only notice too late that another button is selected.
        if (e.IsRepeated && WholeList(Object) is { } list && WholeList(neighbour.Object) != list)
            return;
        neighbour.Select();
        if (wayBack is null && neighbour._isSelected)
            neighbour._wayBack = (this, Opposite(e.Direction));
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

    /// <summary>Applies the appearance for the current state.</summary>
    protected internal virtual void RefreshLook()
    {
        // Checks for null, because templates set fields before a control is added to its object.
        if (Object is not null)
            Look.Show(this, State);
    }

    /// <summary>Returns the control that keys or game pad reach in a direction; null if there is none.</summary>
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
        return Navigation.Mode is NavigationMode.Automatic or NavigationMode.Row or NavigationMode.Column ? FindNearest(direction) : null;
    }

    /// <summary>
    /// Returns the control below an object that is nearest to a point of the screen and can be selected by keys and game pad. Input fields
    /// and buttons in a window's corners are left out, because players would only select them by accident.
    /// </summary>
    public static Selectable? FindNearest(SceneObject below, Vector2 screen) => below.GetAllBelow<Selectable>(withInactive: false)
        .FindAll(control => control is not (ScrollBar or InputField) && control.Object.HasRect && control.CanBeReached
            && control.Navigation.Mode != NavigationMode.Row && control.Get<GroupState>() is not { BlocksInput: false } && !IsScrolledAway(control, from: null))
        .MinBy(control => Vector2.Distance(Center(ScreenArea(control.Object.Rect)), screen));

    /// <summary>Whether keys and game pad can select this control now.</summary>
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
            // Measures the distance to buttons inside a selected row from the middle of the row.
            var isOnThis = way.X != 0 && RowOf(other) == this;
            var offset = (otherMin + otherMax) / 2 - (isOnThis ? (min + max) / 2 : from);
            var ahead = Vector2.Dot(way, offset);
            if (ahead <= 0)
                continue;
            // Prefers the nearest control straight ahead. The farther a control is off to the side, the more its distance counts.
            // Overlapping controls count as almost straight ahead.
            var gap = Vector2.Max(Vector2.Max(otherMin - max, min - otherMax), Vector2.Zero);
            var gapAside = Vector2.Dot(Vector2.One - Vector2.Abs(way), gap);
            var keepsToRow = Navigation.Mode == NavigationMode.Row || other.Navigation.Mode == NavigationMode.Row;
            var keepsToColumn = Navigation.Mode == NavigationMode.Automatic && other.Navigation.Mode == NavigationMode.Column
                || Navigation.Mode == NavigationMode.Column && list is not null && other.Navigation.Mode == NavigationMode.Automatic;
            if ((keepsToRow && way.X != 0 || keepsToColumn && way.Y != 0) && gapAside > 0)
                continue;
            if (way.Y != 0 && gapAside > 0 && IsBeside(other, list))
                continue;
            // From the side, the player reaches the row and not the buttons on it.
            if (way.X != 0 && RowOf(other) is { CanBeReached: true } row && row != this && row != RowOf(this))
                continue;
            // For rows of a list to the left or right, measures how far they are off to the side from the whole visible list, because the
            // list may extend lower than its rows.
            if (way.X != 0 && gapAside > 0 && other.Object.GetAbove<ScrollView>() is { } column && column != list)
            {
                var (viewMin, viewMax) = ScreenArea(column.View);
                gapAside = Math.Min(gapAside, Math.Max(0, Math.Max(viewMin.Y - max.Y, min.Y - viewMax.Y)));
            }
            // A wide control counts as straight ahead, and the distance of its middle only decides between controls that are equally near.
            var middle = (min + max) / 2;
            var shift = gapAside > 0 ? offset : Vector2.Clamp(middle, otherMin, otherMax) - middle + offset * Uncentred;
            var aside = gapAside + Vector2.Dot(Vector2.One - Vector2.Abs(way), Vector2.Abs(shift)) * Overlapping;
            var rank = RankOf(other, list, way, ahead, Vector2.Dot(Vector2.Abs(way), gap), gapAside);
            // Far off to the side, only the distance counts. Otherwise, a press would skip the first row below a button in the corner.
            var score = gapAside <= 0 && aside > ahead ? 1 / (ahead + aside)
                : (rank <= Rank.RowAside ? 1 : ahead) / (ahead * ahead + aside * aside);
            if ((rank > bestRank || rank == bestRank && score > bestScore) && !IsScrolledAway(other, list))
            {
                best = other;
                bestRank = rank;
                bestScore = score;
            }
        }
        return way.X != 0 && best?.Object.GetAbove<ScrollView>() is { } next && next != list && next.ChosenRow is { } chosen
            && chosen.Exists() && chosen.CanBeReached && !IsScrolledAway(chosen, list) ? chosen : best;
    }

    enum Rank { None, Bar, Aside, RowAside, Beside, Ahead, NextRow }

    // Rows of the same list come first, so that the player leaves a list only at its end. Controls that are partly beside this one come
    // later, such as a wide row below a button. Controls that are farther to the side than ahead come last, such as a switch at the end of
    // the list's next row. But they still come before the controls outside the list that are off to the side as well.
    Rank RankOf(Selectable other, ScrollView? list, Vector2 way, float ahead, float gapAhead, float gapAside)
    {
        // A text's scroll bar is only needed by players who want to read on, and not on the way to the controls beside the text.
        if (way.X != 0 && other is ScrollBar)
            return Rank.Bar;
        var isInList = list is not null && other.Object.GetAbove<ScrollView>() == list;
        // A short list ends far above the button below it. The controls beside its empty part are nearer, but the player wants that button.
        var isBesideList = way.Y != 0 && gapAside > 0 && list is not null && !isInList;
        if (gapAside > ahead || isBesideList)
            return isInList && way.Y != 0 && gapAhead > 0 ? Rank.RowAside : Rank.Aside;
        // From the side, the player wants what is in the same row, even outside the list, and not another row of the list.
        if (gapAside > 0 && (gapAhead <= 0 || way.X != 0 && isInList))
            return Rank.Beside;
        if (gapAside <= 0 && isInList)
            return Rank.NextRow;
        // Buttons in a window's corner come after everything that lies between, however wide this control is.
        return way.Y != 0 && other.Navigation.Mode == NavigationMode.Row && Navigation.Mode != NavigationMode.Row ? Rank.Beside : Rank.Ahead;
    }

    // List that contains an object, and also all lists around it.
    static ScrollView? WholeList(SceneObject? part) => part?.GetAbove<ScrollView>() is { } list ? WholeList(list.Object.Parent) ?? list : null;

    static Selectable? RowOf(Selectable control) => control.Object.Parent?.GetAbove<Selectable>();

    // Whether a control is beside this one, or beside the whole list that contains one of them. Up and down do not lead there, because the
    // player expects left and right for that.
    bool IsBeside(Selectable other, ScrollView? list)
    {
        var otherList = other.Object.GetAbove<ScrollView>();
        if (list is not null && otherList == list)
            return false;
        var (min, max) = ScreenArea(list?.View ?? Object.Rect);
        var (otherMin, otherMax) = ScreenArea(otherList?.View ?? other.Object.Rect);
        return min.Y < otherMax.Y && otherMin.Y < max.Y && (min.X >= otherMax.X || otherMin.X >= max.X);
    }

    // Rows that are scrolled out of view can only be reached from within their own list. Scroll bars can always be reached, because they do
    // not scroll.
    static bool IsScrolledAway(Selectable control, ScrollView? from)
    {
        if (control.Object.GetAbove<ScrollView>() is not { } list || list == from || control == list.VerticalBar || control == list.HorizontalBar)
            return false;
        var (min, max) = ScreenArea(list.View);
        var center = Center(ScreenArea(control.Object.Rect));
        return center != Vector2.Clamp(center, min, max);
    }

    static MoveDirection Opposite(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => MoveDirection.Right,
        MoveDirection.Up => MoveDirection.Down,
        MoveDirection.Right => MoveDirection.Left,
        MoveDirection.Down => MoveDirection.Up,
        _ => MoveDirection.None,
    };

    static Vector2 Center((Vector2 Min, Vector2 Max) area) => (area.Min + area.Max) / 2;

    static (Vector2 Min, Vector2 Max) ScreenArea(LayoutRect rect) => ScreenSpace.AreaOf(rect, rect.Object.GetAbove<Canvas>()?.Camera);
}

namespace Engine;

/// <summary>States of a control, each with its own appearance.</summary>
public enum ControlState { Normal, Hovered, Pressed, Selected, Disabled }

/// <summary>Base class for controls that can be pressed and selected.</summary>
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect, IMove
{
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
        return Navigation.Mode is NavigationMode.Automatic or NavigationMode.Row or NavigationMode.Tab ? FocusFinder.Find(this, direction) : null;
    }

    /// <summary>
    /// Returns the control below an object that is nearest to a point of the screen and can be selected by keys and game pad. Input fields
    /// and buttons in a window's corners are left out, because players would only select them by accident.
    /// </summary>
    public static Selectable? FindNearest(SceneObject below, Vector2 screen) => below.GetAllBelow<Selectable>(withInactive: false)
        .FindAll(control => control is not (ScrollBar or InputField) && control.Object.HasRect && control.CanBeReached
            && control.Navigation.Mode != NavigationMode.Row && control.Get<GroupState>() is not { BlocksInput: false } && !FocusFinder.IsScrolledAway(control.Object))
        .MinBy(control => Vector2.Distance(FocusFinder.AreaOf(control.Object).Center, screen));

    /// <summary>Whether keys and game pad can select this control now.</summary>
    protected internal virtual bool CanBeReached => IsActive && IsInteractable && Navigation.Mode != NavigationMode.None;

    // List that contains an object, and also all lists around it.
    static ScrollView? WholeList(SceneObject? part) => part?.GetAbove<ScrollView>() is { } list ? WholeList(list.Object.Parent) ?? list : null;

    static MoveDirection Opposite(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => MoveDirection.Right,
        MoveDirection.Up => MoveDirection.Down,
        MoveDirection.Right => MoveDirection.Left,
        MoveDirection.Down => MoveDirection.Up,
        _ => MoveDirection.None,
    };
}

namespace Engine;

/// <summary>The look that a control has at the moment.</summary>
public enum ControlState { Normal, Hovered, Pressed, Selected, Disabled }

/// <summary>A control that can be pressed and selected.</summary>
public partial class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect, IMove
{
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
                (_isHovered, _isPressed) = (false, false);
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
        (_isHovered, _isPressed, _isSelected) = (false, false, false);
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
}

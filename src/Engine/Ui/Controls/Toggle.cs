namespace Engine;

/// <summary>A switch. Several switches can form a group, of which the player chooses one.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    [Bound] bool _isOn;
    [Bound] ToggleGroup? _group;

    /// <summary>Whether the switch is on. Changing it raises <see cref="OnValueChanged"/>.</summary>
    public bool IsOn
    {
        get => _isOn;
        set => Set(value, raises: true);
    }

    /// <summary>Graphic that is visible, together with everything below it, while the switch is on.</summary>
    [field: Bound]
    public Graphic? Mark { get; set; }

    /// <summary>Group to which the switch belongs; null if it does not belong to one.</summary>
    public ToggleGroup? Group
    {
        get => _group.Exists() ? _group : null;
        set
        {
            if (_group == value)
                return;
            _group?.Leave(this);
            _group = value;
            Join();
        }
    }

    public GameEvent<bool> OnValueChanged { get; } = new();

    /// <summary>Sets the switch without raising <see cref="OnValueChanged"/>.</summary>
    public void SetSilently(bool isOn) => Set(isOn, raises: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Switch();
    }

    public virtual void OnSubmit(UiEvent e) => Switch();

    protected override void OnCreate() => Join();

    protected override void OnDestroy() => Group?.Leave(this);

    protected internal override void RefreshLook()
    {
        base.RefreshLook();
        if (Mark.Exists() && Mark.Object != Object)
            Mark.Object.Active = _isOn;
        else if (Mark.Exists())
            Mark.Enabled = _isOn;
    }

    void Switch()
    {
        if (IsActive && IsInteractable)
            IsOn = !IsOn;
    }

    void Join()
    {
        if (Group is not { } group || Object is null)
            return;
        group.Join(this);
        if (_isOn)
            group.SwitchOthersOff(this, raises: true);
    }

    void Set(bool isOn, bool raises)
    {
        if (_isOn == isOn)
            return;
        // The switch that is on in a group cannot be turned off, unless the group allows all switches to be off.
        if (!isOn && Group is { AllowSwitchOff: false } group && !group.IsAnyOnBut(this))
            return;
        _isOn = isOn;
        if (isOn)
            Group?.SwitchOthersOff(this, raises);
        RefreshLook();
        if (raises)
            OnValueChanged.Raise(isOn);
    }

    internal void SwitchOff(bool raises)
    {
        if (!_isOn)
            return;
        _isOn = false;
        RefreshLook();
        if (raises)
            OnValueChanged.Raise(false);
    }
}

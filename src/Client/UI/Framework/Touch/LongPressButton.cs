/// <summary>A button that also reports when it has been held down for a while.</summary>
public class LongPressButton : Selectable, IPointerClick, ISubmit, ICancel
{
    [Bound] float longPressIntervalSeconds = 0.5f;
    DateTimeOffset pressStartTime;
    bool isPressStart, _isLongPress;

    public float LongPressIntervalSeconds
    {
        get => longPressIntervalSeconds;
        set => longPressIntervalSeconds = value;
    }

    public bool isLongPress
    {
        get => _isLongPress;
        private set
        {
            if (_isLongPress == value)
                return;
            _isLongPress = value;
            if (value)
                onLongPressEnable.Raise();
        }
    }

    public GameEvent onClick { get; set; } = new();

    /// <summary>Raised when the button has been held long enough, while it is still down.</summary>
    public GameEvent onLongPressEnable { get; set; } = new();

    /// <summary>Raised when the button is released after a long press.</summary>
    public GameEvent onLongPressed { get; set; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Button == PointerButton.Left && IsInteractable)
        {
            isPressStart = true;
            _isLongPress = false;
            pressStartTime = Clock.LocalTime;
        }
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (e.Button == PointerButton.Left)
            EndPress();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsInteractable)
            return;
        onClick.Raise();
        EndPress();
    }

    public virtual void OnSubmit(UiEvent e)
    {
        if (IsInteractable)
            onClick.Raise();
        Forget();
    }

    public virtual void OnCancel(UiEvent e) => EndPress();

    protected override void OnUpdate()
    {
        if (isPressStart && !isLongPress && (Clock.LocalTime - pressStartTime).TotalSeconds >= longPressIntervalSeconds)
            isLongPress = true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Forget();
    }

    void EndPress()
    {
        var wasLong = isLongPress;
        Forget();
        if (wasLong)
            onLongPressed.Raise();
    }

    void Forget()
    {
        isPressStart = false;
        _isLongPress = false;
    }
}

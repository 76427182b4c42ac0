/// <summary>A touch button that keyboard and pad can press as well. Simultaneous presses by several devices count as one press.</summary>
[HookOrder(Update = -10)]
public abstract class TouchButton : Component, IPointerDown, IPointerUp
{
    public delegate bool ButtonInputEvent();
    public delegate void ButtonEvent();

    static readonly Vector2 PressedPlace = new(0, -3);

    [Bound] TouchButtonManager.ButtonType buttonType = default;

    /// <summary>
    /// Events with which the button asks in every frame whether a key or pad button has just pressed or released it. If an event has
    /// several listeners, only the answer of the last one counts.
    /// </summary>
    public event ButtonInputEvent? ButtonDownEvent, ButtonUpEvent;

    public event ButtonEvent? ButtonDownExecEvent;

    /// <summary>Raised instead of the release event if the button disappears while it is held.</summary>
    public event ButtonEvent? ButtonCancelExecEvent;

    public event ButtonEvent? ButtonUpExecEvent
    {
        add => ButtonUpExecEventHandler += value;
        remove => ButtonUpExecEventHandler -= value;
    }

    /// <summary>All listeners that are called when the button is released.</summary>
    public ButtonEvent? ButtonUpExecEventHandler { get; set; }

    public bool isPress { get; private set; }

    /// <summary>Whether a key or pad button for this button was pressed in this frame.</summary>
    public bool WentDownByKey => ButtonDownEvent?.Invoke() ?? false;

    public void PressExec(bool press)
    {
        if (Hold(press))
            (press ? ButtonDownExecEvent : ButtonUpExecEventHandler)?.Invoke();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            PressExec(true);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            PressExec(false);
    }

    protected override void OnUpdate()
    {
        if (NetManager.inst is not { isLogin: true })
        {
            PressExec(false);
            return;
        }
        if (ButtonDownEvent is not null && ButtonUpEvent is not null && !UIManager.inst.isShortcutRegist)
        {
            if (WentDownByKey)
                PressExec(true);
            else if (ButtonUpEvent())
                PressExec(false);
        }
        if (isPress)
            TouchButtonManager.SetNow((int)buttonType);
    }

    // A button that is hidden while it is held must not trigger its action.
    protected override void OnDisable()
    {
        if (Hold(false))
            ButtonCancelExecEvent?.Invoke();
    }

    bool Hold(bool press)
    {
        if (isPress == press)
            return false;
        isPress = press;
        Object.Rect.Nudge = press ? PressedPlace : Vector2.Zero;
        return true;
    }
}

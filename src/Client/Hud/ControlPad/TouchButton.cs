/// <summary>A button under the player's thumb, which keys and pad press as well. Pressing it twice at once counts once.</summary>
[HookOrder(Update = -10)]
public abstract class TouchButton : Component, IPointerDown, IPointerUp
{
    public delegate bool ButtonInputEvent();
    public delegate void ButtonEvent();

    static readonly Vector2 PressedPlace = new(0, -3);

    [Bound] TouchButtonManager.ButtonType buttonType = default;

    /// <summary>Tell whether another device has just pressed the button, or let it go. The last answer counts.</summary>
    public event ButtonInputEvent? ButtonDownEvent, ButtonUpEvent;

    public event ButtonEvent? ButtonDownExecEvent;

    /// <summary>Raised in place of the release when the button is taken away from the player's finger.</summary>
    public event ButtonEvent? ButtonCancelExecEvent;

    public event ButtonEvent? ButtonUpExecEvent
    {
        add => ButtonUpExecEventHandler += value;
        remove => ButtonUpExecEventHandler -= value;
    }

    /// <summary>All that hear of a release.</summary>
    public ButtonEvent? ButtonUpExecEventHandler { get; set; }

    public bool isPress { get; private set; }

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
            if (ButtonDownEvent())
                PressExec(true);
            else if (ButtonUpEvent())
                PressExec(false);
        }
        if (isPress)
            TouchButtonManager.SetNow((int)buttonType);
    }

    // What the player has not let go must not happen.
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

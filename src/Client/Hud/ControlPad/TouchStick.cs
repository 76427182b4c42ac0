/// <summary>Virtual stick for touch that moves the character. Pad and keyboard move it as well.</summary>
[HookOrder(Update = -10)]
public sealed class TouchStick : Component, IPointerDown, IPointerUp, IDrag, IEndDrag
{
    public delegate Vector2 StickInputEvent();

    const float GlowRadius = 100, CancelRadius = 500, GlowSpeed = 3.5f, NormalizeFactor = 0.01f;
    const float Rest = 0.004f;

    [Bound] LayoutRect glowRectTrans = null!;

    bool isTouch;

    // Positions relative to the middle of the stick.
    Vector2 touchPos, glowPos, prevInputPos;

    public event StickInputEvent? stickInputEvent;

    LayoutRect glowParentTra => glowRectTrans.Parent!;

    public void OnPointerDown(PointerEvent e)
    {
        isTouch = true;
        touchPos = PlaceOf(e);
    }

    /// <summary>Moves the stick. A finger that goes too far away releases it.</summary>
    public void OnDrag(PointerEvent e)
    {
        OnPointerDown(e);
        if (touchPos.LengthSquared() > CancelRadius * CancelRadius)
            LetGo();
    }

    public void OnPointerUp(PointerEvent e) => LetGo();

    /// <summary>Releases the stick after a drag whose press was ignored, because such a drag ends without any other event.</summary>
    public void OnEndDrag(PointerEvent e) => LetGo();

    public void Reset()
    {
        LetGo();
        glowPos = Vector2.Zero;
        prevInputPos = Vector2.Zero;
        glowRectTrans.AnchoredPosition = Vector2.Zero;
    }

    protected override void OnUpdate()
    {
        if (NetManager.inst is not { isLogin: true })
        {
            if (isTouch)
                Stop();
            return;
        }
        if (stickInputEvent is not null)
            Follow(stickInputEvent());
        if (touchPos.LengthSquared() > GlowRadius * GlowRadius)
            touchPos = touchPos.Normalised() * GlowRadius;
        Report();
        ShowKnob();
    }

    protected override void OnDisable() => Stop();

    void Follow(Vector2 stick)
    {
        if (stick != Vector2.Zero)
        {
            isTouch = true;
            touchPos = stick * GlowRadius;
            prevInputPos = stick;
        }
        else if (prevInputPos != Vector2.Zero)
        {
            LetGo();
            prevInputPos = Vector2.Zero;
        }
    }

    void ShowKnob()
    {
        if (isTouch)
            glowPos = touchPos;
        else if (glowPos != Vector2.Zero)
        {
            glowPos -= glowPos * Math.Clamp((float)Clock.Delta * GlowSpeed, 0, 1);
            if (glowPos.LengthSquared() < Rest)
                glowPos = Vector2.Zero;
        }
        glowRectTrans.AnchoredPosition = glowPos;
    }

    void LetGo()
    {
        isTouch = false;
        touchPos = Vector2.Zero;
    }

    void Stop()
    {
        Reset();
        Report();
    }

    void Report() => TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck0, touchPos * NormalizeFactor);

    Vector2 PlaceOf(PointerEvent e)
    {
        ScreenSpace.TryGetLocal(glowParentTra, e.Position, CanvasManager.instance.uiCamera, out var local);
        return local - glowParentTra.Area.Center;
    }
}

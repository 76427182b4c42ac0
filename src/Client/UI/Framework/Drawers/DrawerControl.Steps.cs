public partial class DrawerControl
{
    /// <summary>
    /// Sets the state and activates the panel before the event, so listeners already find it open.
    /// The panel has to be active again because OnCloseFinish switched it off.
    /// </summary>
    protected virtual void OnOpenStart()
    {
        isOpen = true;
        contentGroupState.BlocksInput = false;
        contentPanel.Active = true;
        onOpenStarted.Raise();
        Play(forward: true, OnOpenFinish);
    }

    protected virtual void OnOpenFinish()
    {
        contentGroupState.BlocksInput = true;
        isOpen = true;
        onOpenFinished.Raise();
    }

    protected virtual void OnCloseStart()
    {
        // Changes at the start of the movement, so a click that is accepted halfway opens the
        // panel again.
        isOpen = false;
        contentGroupState.BlocksInput = false;
        onCloseStarted.Raise();
        Play(forward: false, OnCloseFinish);
    }

    protected virtual void OnCloseFinish()
    {
        contentGroupState.BlocksInput = true;
        contentPanel.Active = false;
        isOpen = false;
        onCloseFinished.Raise();
    }

    /// <summary>
    /// Raises both opening events although nothing moves. During onOpenStarted isOpen still has its
    /// old value; OnOpenFinish sets it.
    /// </summary>
    public virtual void OpenImmediate()
    {
        contentPanel.Active = true;
        onOpenStarted.Raise();
        Jump(1);
        OnOpenFinish();
    }

    public virtual void CloseImmediate()
    {
        onCloseStarted.Raise();
        Jump(0);
        OnCloseFinish();
    }

    // The longest tween tells the end; of several the last.
    void Play(bool forward, Action onFinish)
    {
        // Without tweens the finishing step runs at once, so the state and events stay complete.
        if (drawerTweens.Length == 0)
        {
            onFinish();
            return;
        }
        // With durations 0.2, 0.5 and 0.5 the third tween is chosen.
        var longest = drawerTweens.Aggregate(static (a, b) => b.Duration >= a.Duration ? b : a);
        // A tween without a duration is over within the call.
        longest.OnFinished.Clear();
        longest.OnFinished.Add(onFinish);
        foreach (var tween in drawerTweens)
        {
            if (forward)
                tween.PlayForward();
            else
                tween.PlayReverse();
        }
    }

    /// <summary>
    /// Factor 0 is the closed end, 1 the open end. Clearing the callbacks keeps an interrupted
    /// movement from finishing later.
    /// </summary>
    void Jump(float factor)
    {
        foreach (var tween in drawerTweens)
        {
            tween.Sample(factor);
            tween.Enabled = false;
            tween.OnFinished.Clear();
        }
    }
}

/// <summary>A panel that slides open and shut, animated by the tweens on its object.</summary>
public class DrawerControl : Component
{
    Tween[]? _drawerTweens;

    [field: Bound] public SceneObject contentPanel { get; } = null!;
    [field: Bound] public Button? button { get; }
    public Tween[] drawerTweens => _drawerTweens ??= GetDrawerTweens();
    public LayoutRect contentRectTra => contentPanel.LayoutRect;
    public GroupState contentGroupState => contentPanel.GroupState;
    [field: Bound] public bool defaultOpen { get; }

    /// <summary>Whether the button reacts while the panel is still moving.</summary>
    [field: Bound] public bool forceDrawer { get; }

    /// <summary>Whether the panel is open or opening.</summary>
    public bool isOpen { get; set; }

    public bool animationing => contentPanel.ActiveInHierarchy && Array.Exists(drawerTweens, static tween => tween.Enabled);

    public virtual GameEvent onOpenStarted { get; } = new();
    public virtual GameEvent onOpenFinished { get; } = new();
    public virtual GameEvent onCloseStarted { get; } = new();
    public virtual GameEvent onCloseFinished { get; } = new();

    public void OpenStart() => OnOpenStart();

    public void CloseStart() => OnCloseStart();

    protected override void OnCreate()
    {
        // The first access to the group state creates it, so that the panel fades together with its content. Otherwise only the panel's
        // picture would fade when the panel closes, and it would stay invisible afterwards.
        contentGroupState.BlocksInput = true;
        if (defaultOpen)
            OpenImmediate();
        else
            CloseImmediate();
        if (button.Exists())
            button.OnClick.Add(OnClickButton);
    }

    public virtual void OnClickButton()
    {
        if (!forceDrawer && animationing)
            return;
        if (isOpen)
            OnCloseStart();
        else
            OnOpenStart();
    }

    protected virtual Tween[] GetDrawerTweens() => [.. contentPanel.Components.OfType<Tween>()];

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

    // Plays all animations. The one with the longest duration reports the end of the movement; if several are equally long, the last of
    // them does.
    void Play(bool forward, Action onFinish)
    {
        if (drawerTweens.Length == 0)
        {
            onFinish();
            return;
        }
        var longest = drawerTweens.Aggregate(static (a, b) => b.Duration >= a.Duration ? b : a);
        // Adds the callback before the animation starts, because an animation without a duration finishes at once.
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

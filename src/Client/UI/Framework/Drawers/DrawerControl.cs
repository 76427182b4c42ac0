/// <summary>A panel that slides open and shut by the tweens on it.</summary>
public partial class DrawerControl : Component
{
    Tween[]? _drawerTweens;

    [field: Bound] public SceneObject contentPanel { get; } = null!;
    [field: Bound] public Button? button { get; }
    public Tween[] drawerTweens => _drawerTweens ??= GetDrawerTweens();
    public LayoutRect contentRectTra => contentPanel.LayoutRect;
    public GroupState contentGroupState => contentPanel.GroupState;
    [field: Bound] public bool defaultOpen { get; }

    /// <summary>The button works while the panel still moves.</summary>
    [field: Bound] public bool forceDrawer { get; }

    /// <summary>Where the panel is, or is going.</summary>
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
}

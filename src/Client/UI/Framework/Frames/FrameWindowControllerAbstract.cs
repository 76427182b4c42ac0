using System.Collections;

/// <summary>
/// A window that fills the screen, with a page for each of its categories. It stands on an object of its own; what is
/// seen of it is its frame window.
/// </summary>
public abstract partial class FrameWindowControllerAbstract : UIPanel
{
    readonly TaskBlockGroup _taskBlockGroup = new();
    FrameWindowNavigation? _frameWindowNavigation;

    /// <summary>The window's title, as it is now.</summary>
    public abstract string frameTitle { get; }

    public virtual FrameWindowAbstract frameWindow { get; set; } = null!;

    /// <summary>Without a stack to stand on, the window begins one of its own.</summary>
    public virtual FrameWindowNavigation frameWindowNavigation
    {
        get => _frameWindowNavigation.Exists() ? _frameWindowNavigation : _frameWindowNavigation = Object.Add<FrameWindowNavigation>();
        set => _frameWindowNavigation = value;
    }

    /// <summary>While a key is blocked, the window cannot be left.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    public virtual bool canGoBack =>
        canClose && (currentCategoryInfo?.contentViewController is not { } page || !page.Exists() || page.canClose);

    public GameEvent onCloseWindowEvent { get; } = new();

    /// <summary>Whether no other window is open on its stack.</summary>
    protected bool isLastWindow => frameWindowNavigation.frameWindowStack.All(window => window == this);

    /// <summary>Makes a window and tells it on which stack it stands, before its start task begins.</summary>
    protected static T Create<T>(FrameWindowNavigation? navi) where T : FrameWindowControllerAbstract, new()
    {
        var window = new SceneObject(typeof(T).Name).Add<T>();
        window._frameWindowNavigation = navi;
        return window;
    }

    public virtual FrameWindowAbstract CreateFrameWindow() =>
        UIUtil.CreatePanelUI<FrameWindowAbstract>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);

    /// <summary>Leaves the window on top of the stack, or closes the last one. A running task keeps it open.</summary>
    public virtual void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        // A window that still loads stands on no stack; those below it stay.
        if (frameWindowNavigation.canGoBack && frameWindowNavigation.frameWindowStack.Contains(this))
            frameWindowNavigation.PopFrameWindow();
        else
            Object.Destroy();
    }

    /// <summary>Goes on once the window may be left. Where something is laid out and not yet confirmed, the player is asked what shall become of it.</summary>
    public virtual IEnumerator ConfirmLeaving(Action onAgreement)
    {
        onAgreement();
        yield break;
    }

    public void Close() => OnClickBackButton();

    public void ShutDown_Public() => ShutDown();

    /// <summary>The window is on top of its stack again.</summary>
    public virtual void BackController() => OnBackController();

    public virtual void OnBackController() { }

    public virtual void OnBecomeActiveNavigationWindow()
    {
        if (currentCategoryInfo?.contentViewController is { } page && page.Exists())
            page.OnBecomeActive();
    }

    public virtual void OnLeaveActiveNavigationWindow()
    {
        if (currentCategoryInfo?.contentViewController is { } page && page.Exists())
            page.OnLeaveActive();
    }

    protected override void OnCreate()
    {
        frameWindow = CreateFrameWindow();
        frameWindow.titleText.Value = "";
        frameWindow.EnableHelpButton(false);
        frameWindow.EnableReloadButton(false);
        frameWindow.backButton.OnClick.Add(OnClickBackButton);
        frameWindow.helpButton.OnClick.Add(OnClickHelpButton);
        frameWindow.reloadButton.OnClick.Add(() => StartTask(Reload()));
        UIManager.AddDeleteUIObject(Object, false);
    }

    protected sealed override void OnStart() => StartTask(StartWindow());

    /// <summary>Features add their categories here, select one and push the window on its stack.</summary>
    protected virtual IEnumerator StartWindow()
    {
        yield break;
    }

    // The frame always goes with its window.
    protected override void OnDestroy()
    {
        _taskBlockGroup.Dispose();
        if (frameWindow.Exists())
            frameWindow.Object.Destroy();
        onCloseWindowEvent.Raise();
    }

    /// <summary>Closes the whole stack, whatever still runs.</summary>
    protected virtual void ShutDown()
    {
        if (!_frameWindowNavigation.Exists())
            return;
        foreach (var window in _frameWindowNavigation.frameWindows)
        {
            if (window.Exists())
                window.Object.Destroy();
        }
    }
}

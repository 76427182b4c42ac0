using System.Collections;

/// <summary>
/// Base class for window controllers. A window has a page for each of its categories. The visible part of the window is a separate object,
/// the frame window.
/// </summary>
public abstract partial class FrameWindowControllerAbstract : UIPanel
{
    readonly TaskBlockGroup _taskBlockGroup = new();
    FrameWindowNavigation? _frameWindowNavigation;

    public abstract string frameTitle { get; }

    public virtual FrameWindowAbstract frameWindow { get; set; } = null!;

    /// <summary>The stack of windows to which this window belongs. A new stack is created if there is none yet.</summary>
    public virtual FrameWindowNavigation frameWindowNavigation
    {
        get => _frameWindowNavigation.Exists() ? _frameWindowNavigation : _frameWindowNavigation = Object.Add<FrameWindowNavigation>();
        set => _frameWindowNavigation = value;
    }

    /// <summary>Coroutines that block the window. The window cannot be closed while one of them is running.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    public virtual bool canGoBack =>
        canClose && (currentCategoryInfo?.contentViewController is not { } page || !page.Exists() || page.canClose);

    public GameEvent onCloseWindowEvent { get; } = new();

    /// <summary>Whether this window is the only one that is open on its stack.</summary>
    protected bool isLastWindow => frameWindowNavigation.frameWindowStack.All(window => window == this);

    /// <summary>
    /// Creates a window that belongs to a stack of windows. The stack is set first, because the window's start coroutine needs it.
    /// </summary>
    protected static T Create<T>(FrameWindowNavigation? navi) where T : FrameWindowControllerAbstract, new()
    {
        var window = new SceneObject(typeof(T).Name).Add<T>();
        window._frameWindowNavigation = navi;
        return window;
    }

    public virtual FrameWindowAbstract CreateFrameWindow() =>
        UIUtil.CreatePanelUI<FrameWindowAbstract>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);

    /// <summary>
    /// Closes the top window of the stack, or the whole stack if this is the last window. The window stays open while a blocking coroutine
    /// is running.
    /// </summary>
    public virtual void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        // Closes only this window if it is still loading. It is not on the stack yet, so the windows of the stack must stay open.
        if (frameWindowNavigation.canGoBack && frameWindowNavigation.frameWindowStack.Contains(this))
            frameWindowNavigation.PopFrameWindow();
        else
            Object.Destroy();
    }

    /// <summary>
    /// Runs the action when the window may be closed. If there are unsaved changes, the player is first asked whether to save or discard
    /// them.
    /// </summary>
    public virtual IEnumerator ConfirmLeaving(Action onAgreement)
    {
        onAgreement();
        yield break;
    }

    public void Close() => OnClickBackButton();

    public void ShutDown_Public() => ShutDown();

    /// <summary>Called when the window becomes the top window of its stack again.</summary>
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

    /// <summary>
    /// Start coroutine of the window. Features override it to add categories, select one of them, and push the window onto its stack.
    /// </summary>
    protected virtual IEnumerator StartWindow()
    {
        yield break;
    }

    // Destroys the frame window together with its controller, because it is a separate object.
    protected override void OnDestroy()
    {
        _taskBlockGroup.Dispose();
        if (frameWindow.Exists())
            frameWindow.Object.Destroy();
        onCloseWindowEvent.Raise();
    }

    /// <summary>Closes all windows of the stack, even if blocking coroutines are running.</summary>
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

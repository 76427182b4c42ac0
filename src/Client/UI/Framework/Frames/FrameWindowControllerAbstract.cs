using System.Collections;

/// <summary>
/// Controls a window that has a page for each of its categories. The visible part is a separate object, the frame window.
/// </summary>
public abstract partial class FrameWindowControllerAbstract : UIPanel
{
    readonly TaskBlockGroup _taskBlockGroup = new();
    FrameWindowNavigation? _frameWindowNavigation;

    public abstract string frameTitle { get; }

    public virtual FrameWindowAbstract frameWindow { get; set; } = null!;

    /// <summary>The stack of windows to which this window belongs. If there is none yet, a new stack is created.</summary>
    public virtual FrameWindowNavigation frameWindowNavigation
    {
        get => _frameWindowNavigation.Exists() ? _frameWindowNavigation : _frameWindowNavigation = Object.Add<FrameWindowNavigation>();
        set => _frameWindowNavigation = value;
    }

    /// <summary>Tasks that block the window: it cannot be closed while one of them runs.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    public virtual bool canGoBack =>
        canClose && (currentCategoryInfo?.contentViewController is not { } page || !page.Exists() || page.canClose);

    public GameEvent onCloseWindowEvent { get; } = new();

    /// <summary>Whether this is the only window open on its stack.</summary>
    protected bool isLastWindow => frameWindowNavigation.frameWindowStack.All(window => window == this);

    /// <summary>Creates a window and sets its stack before its start task begins.</summary>
    protected static T Create<T>(FrameWindowNavigation? navi) where T : FrameWindowControllerAbstract, new()
    {
        var window = new SceneObject(typeof(T).Name).Add<T>();
        window._frameWindowNavigation = navi;
        return window;
    }

    public virtual FrameWindowAbstract CreateFrameWindow() =>
        UIUtil.CreatePanelUI<FrameWindowAbstract>("GELM/FrameWindow/FrameWindow", CanvasManager.Layer.SceneUI);

    /// <summary>
    /// Closes the window on top of the stack, or the whole stack if it is the last one. While a blocking task runs, the window stays open.
    /// </summary>
    public virtual void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        // A window that is still loading is not on the stack yet, so closing it must not close the windows below.
        if (frameWindowNavigation.canGoBack && frameWindowNavigation.frameWindowStack.Contains(this))
            frameWindowNavigation.PopFrameWindow();
        else
            Object.Destroy();
    }

    /// <summary>
    /// Runs the action once the window may be closed. If there are unsaved changes, the player is asked first what to do with them.
    /// </summary>
    public virtual IEnumerator ConfirmLeaving(Action onAgreement)
    {
        onAgreement();
        yield break;
    }

    public void Close() => OnClickBackButton();

    public void ShutDown_Public() => ShutDown();

    /// <summary>Called when the window returns to the top of its stack.</summary>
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
    /// Start task of the window. Features override it to add their categories, select one and push the window onto its stack.
    /// </summary>
    protected virtual IEnumerator StartWindow()
    {
        yield break;
    }

    // The frame is a separate object and must be destroyed together with its controller.
    protected override void OnDestroy()
    {
        _taskBlockGroup.Dispose();
        if (frameWindow.Exists())
            frameWindow.Object.Destroy();
        onCloseWindowEvent.Raise();
    }

    /// <summary>Closes all windows of the stack, even if tasks are still running.</summary>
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

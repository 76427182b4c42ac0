using System.Collections;

/// <summary>
/// Base class for page controllers, which fill a page, run its coroutines and communicate with its window. The controller is a component of
/// the page's root object.
/// </summary>
public abstract class FrameContentViewControllerAbstract : Component
{
    readonly TaskBlockGroup _taskBlockGroup = new();

    public virtual FrameWindowControllerAbstract frameWindowController { get; set; } = null!;
    public virtual SceneObject? viewObject { get; set; }

    /// <summary>Coroutines that block the window. The window cannot be closed while one of them is running.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    /// <summary>Called when the window comes to the top of its stack, or leaves the top.</summary>
    public virtual void OnBecomeActive() { }

    public virtual void OnLeaveActive() { }

    /// <summary>
    /// Called when a shoulder button of the pad is pressed and the window has no tabs. Pages that have tabs of their own override this
    /// method, and return false if there is no further tab.
    /// </summary>
    public virtual bool StepTab(int step) => false;

    /// <summary>Selects the first control after the player has chosen a tab of the page, as the window does for its own tabs.</summary>
    protected void EnterTab()
    {
        if (frameWindowController is { isInFront: true } window)
            window.frameWindow.SelectFirstObject();
    }

    public virtual IEnumerator OnClickReloadButton()
    {
        yield break;
    }

    protected override void OnDestroy() => _taskBlockGroup.Dispose();
}

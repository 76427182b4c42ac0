using System.Collections;

/// <summary>Fills a page, runs its tasks and talks to its window. It is a component of the page's root object.</summary>
public abstract class FrameContentViewControllerAbstract : Component
{
    readonly TaskBlockGroup _taskBlockGroup = new();

    public virtual FrameWindowControllerAbstract frameWindowController { get; set; } = null!;
    public virtual SceneObject? viewObject { get; set; }

    /// <summary>Tasks that block the window: it cannot be closed while one of them runs.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    /// <summary>Called when the window comes to the top of its stack, or leaves the top.</summary>
    public virtual void OnBecomeActive() { }

    public virtual void OnLeaveActive() { }

    /// <summary>
    /// Called when a shoulder button of a pad is pressed in a window without tabs, for pages that have tabs of their own.
    /// </summary>
    public virtual void StepTab(int step) { }

    public virtual IEnumerator OnClickReloadButton()
    {
        yield break;
    }

    protected override void OnDestroy() => _taskBlockGroup.Dispose();
}

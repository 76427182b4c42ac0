using System.Collections;

/// <summary>Fills a page, runs its tasks and talks to its window. It stands on the page's root.</summary>
public abstract class FrameContentViewControllerAbstract : Component
{
    readonly TaskBlockGroup _taskBlockGroup = new();

    public virtual FrameWindowControllerAbstract frameWindowController { get; set; } = null!;
    public virtual SceneObject? viewObject { get; set; }

    /// <summary>While a key is blocked, the window cannot be left.</summary>
    public TaskBlockGroup taskBlockGroup => _taskBlockGroup;

    public virtual bool canClose => !_taskBlockGroup.isBlocking;

    /// <summary>The window comes to the top of its stack, or leaves it.</summary>
    public virtual void OnBecomeActive() { }

    public virtual void OnLeaveActive() { }

    /// <summary>The shoulders of a pad were pressed, in a window without tabs. A page may have some of its own.</summary>
    public virtual void StepTab(int step) { }

    public virtual IEnumerator OnClickReloadButton()
    {
        yield break;
    }

    protected override void OnDestroy() => _taskBlockGroup.Dispose();
}

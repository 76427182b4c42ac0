using System.Collections;

/// <summary>Base for controls whose buttons start tasks. While one task runs, the other buttons do nothing.</summary>
public class TaskControl : Component
{
    bool isPreparing;
    Func<IEnumerator>? early;

    public virtual bool isBusy { get; set; }

    /// <summary>Starts a task; returns null if another one is still running.</summary>
    public virtual TaskHandle? StartTask(Func<IEnumerator> task)
    {
        if (!isBusy)
            return base.StartTask(StartTaskInternal(task));
        if (isPreparing)
            early = task;
        return null;
    }

    /// <summary>
    /// Starts a task that must finish before the buttons work. A button that is pressed meanwhile takes effect afterwards.
    /// </summary>
    protected void Prepare(Func<IEnumerator> task) => base.StartTask(PrepareTask(task));

    IEnumerator PrepareTask(Func<IEnumerator> task)
    {
        isPreparing = true;
        try
        {
            yield return StartTaskInternal(task);
        }
        finally
        {
            isPreparing = false;
        }
        if (early is { } pressed)
            StartTask(pressed);
        early = null;
    }

    /// <summary>Runs a task and frees the buttons when it ends, even if it fails or is stopped.</summary>
    protected virtual IEnumerator StartTaskInternal(Func<IEnumerator> task)
    {
        isBusy = true;
        try
        {
            yield return task();
        }
        finally
        {
            isBusy = false;
        }
    }
}

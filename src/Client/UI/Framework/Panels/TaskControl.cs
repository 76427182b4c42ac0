using System.Collections;

/// <summary>Base class for controls whose buttons start coroutines. While one coroutine is running, the other buttons do nothing.</summary>
public class TaskControl : Component
{
    bool isPreparing;
    Func<IEnumerator>? early;

    public virtual bool isBusy { get; set; }

    /// <summary>Starts a coroutine; returns null if another one is still running.</summary>
    public virtual TaskHandle? StartTask(Func<IEnumerator> task)
    {
        if (!isBusy)
            return base.StartTask(StartTaskInternal(task));
        if (isPreparing)
            early = task;
        return null;
    }

    /// <summary>
    /// Starts a coroutine that must finish before the buttons work. If the player presses a button in the meantime, its action starts
    /// afterwards.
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

    /// <summary>Runs a coroutine and frees the buttons when it ends, even if it fails or is stopped.</summary>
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

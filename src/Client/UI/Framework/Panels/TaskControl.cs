using System.Collections;

/// <summary>Its buttons start tasks: while one runs, the others do nothing.</summary>
public class TaskControl : Component
{
    bool isPreparing;
    Func<IEnumerator>? early;

    public virtual bool isBusy { get; set; }

    /// <summary>None while another task runs.</summary>
    public virtual TaskHandle? StartTask(Func<IEnumerator> task)
    {
        if (!isBusy)
            return base.StartTask(StartTaskInternal(task));
        if (isPreparing)
            early = task;
        return null;
    }

    /// <summary>Starts what has to be done before the buttons work. What is pressed meanwhile follows right afterwards.</summary>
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

    /// <summary>A task that fails or is stopped must not leave the buttons dead.</summary>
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

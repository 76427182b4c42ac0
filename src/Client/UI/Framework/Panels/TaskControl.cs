using System.Collections;

/// <summary>Its buttons start tasks: while one runs, the others do nothing.</summary>
public class TaskControl : Component
{
    public virtual bool isBusy { get; set; }

    /// <summary>None while another task runs.</summary>
    public virtual TaskHandle? StartTask(Func<IEnumerator> task) => isBusy ? null : base.StartTask(StartTaskInternal(task));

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

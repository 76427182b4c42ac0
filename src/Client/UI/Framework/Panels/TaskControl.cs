using System.Collections;

// Its buttons start tasks: while one runs, the others do nothing.
public class TaskControl : Component
{
    public virtual bool isBusy { get; set; }

    // None while another task runs.
    public virtual TaskHandle? StartTask(Func<IEnumerator> task) => isBusy ? null : base.StartTask(StartTaskInternal(task));

    // A task that fails or is stopped must not leave the buttons dead.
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

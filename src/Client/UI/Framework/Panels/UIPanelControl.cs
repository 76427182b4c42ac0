using System.Collections;

// A panel whose buttons start tasks: while one runs, the others do nothing.
public class UIPanelControl : Component
{
    public virtual bool isBusy { get; set; }

    // It goes with the whole interface, but stays when only the connection is lost.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);

    // None while another task runs.
    public virtual TaskHandle? StartTask(Func<IEnumerator> task) => isBusy ? null : base.StartTask(StartTaskInternal(task));

    // A task that fails or is stopped must not leave the panel dead.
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

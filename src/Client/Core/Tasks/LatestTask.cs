using System.Collections;

/// <summary>Runs the tasks of an owner one after the other. Of those that wait meanwhile, only the newest is ever run.</summary>
public sealed class LatestTask(Component owner)
{
    Func<IEnumerator>? next;
    bool isRunning;

    public void Start(Func<IEnumerator> task)
    {
        next = task;
        if (!isRunning)
            owner.StartTask(Run());
    }

    IEnumerator Run()
    {
        isRunning = true;
        try
        {
            while (next is { } task)
            {
                next = null;
                yield return task();
            }
        }
        finally
        {
            isRunning = false;
        }
    }
}

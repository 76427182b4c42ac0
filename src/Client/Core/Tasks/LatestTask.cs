using System.Collections;

/// <summary>Runs coroutines one after the other. If several are waiting, only the newest one is run and the others are dropped.</summary>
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

using System.Collections;

/// <summary>Lets callers that want the same data at the same time share one request.</summary>
/// <param name="fetch">Loads the data. Its first callback takes the data; its second one is called as soon as the first part of the data
/// has arrived.</param>
public sealed class SharedFetch<T>(Func<Action<T>, Action, IEnumerator> fetch)
{
    List<Action<T>> listeners = [];
    TaskHandle? running;
    bool isComing;

    public bool isRunning => running is { IsDone: false };

    /// <summary>Gets the data. The coroutine ends together with the request, even if the request brings no data.</summary>
    public IEnumerator Fetch(Action<T> dst)
    {
        // Once data has begun to arrive, a new caller waits for the next request, because the arriving data may be older than the change
        // that made the caller ask.
        while (isRunning && isComing)
            yield return running;
        if (isRunning)
            listeners.Add(dst);
        else
        {
            isComing = false;
            listeners = [dst];
            running = NetManager.inst.StartTask(Run(listeners));
        }
        yield return running;
    }

    IEnumerator Run(List<Action<T>> served)
    {
        var results = new List<T>();
        yield return fetch(results.Add, () => isComing = true);
        // Marks the request as ended before the callbacks run, so that a callback can start a new one.
        running = null;
        foreach (var result in results)
        {
            foreach (var listener in served)
                Serve(listener, result);
        }
    }

    static void Serve(Action<T> listener, T result)
    {
        try
        {
            listener(result);
        }
        catch (Exception e)
        {
            Log.Error("net", $"A receiver of a fetched {typeof(T)} failed", e);
        }
    }
}

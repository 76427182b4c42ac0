using System.Collections;

/// <summary>Lets all who ask for the same thing while it is being fetched share one fetch.</summary>
public sealed class SharedFetch<T>(Func<Action<T>, IEnumerator> fetch)
{
    List<Action<T>> listeners = [];
    TaskHandle? running;

    public bool isRunning => running is { IsDone: false };

    /// <summary>Ends when the fetch has ended, with or without a result.</summary>
    public IEnumerator Fetch(Action<T> dst)
    {
        if (isRunning)
            listeners.Add(dst);
        else
        {
            listeners = [dst];
            running = NetManager.inst.StartTask(Run(listeners));
        }
        yield return running;
    }

    IEnumerator Run(List<Action<T>> served)
    {
        var results = new List<T>();
        yield return fetch(results.Add);
        // A question in a callback begins a new fetch.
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

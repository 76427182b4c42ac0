using System.Collections;

/// <summary>Lets all who ask for the same thing while it is being fetched share one fetch.</summary>
/// <param name="fetch">Hands over the thing, and says as soon as the first of it has come.</param>
public sealed class SharedFetch<T>(Func<Action<T>, Action, IEnumerator> fetch)
{
    List<Action<T>> listeners = [];
    TaskHandle? running;
    bool isComing;

    public bool isRunning => running is { IsDone: false };

    /// <summary>Ends when the fetch has ended, with or without a result.</summary>
    public IEnumerator Fetch(Action<T> dst)
    {
        // Whoever asks by now may do so for a change that this fetch does not show yet.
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

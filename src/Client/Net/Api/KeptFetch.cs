using System.Collections;

/// <summary>Fetches each thing once, however many want it at the same time, and keeps it. What did not come is asked for again.</summary>
/// <param name="fetch">Runs, or is waited for, until the thing of that key was handed over or will not come.</param>
/// <param name="free">Frees what is forgotten.</param>
public sealed class KeptFetch<TKey, T>(Func<TKey, Action<T>, object> fetch, Action<T>? free = null) where TKey : notnull where T : class
{
    readonly Dictionary<TKey, T> kept = [];
    readonly Dictionary<TKey, TaskHandle> running = [];

    // Windows that still show them go on showing them.
    readonly List<T> replaced = [];

    /// <summary>Calls back with the thing, or with none.</summary>
    public IEnumerator Get(Action<T?> dst, TKey key, bool isForce = false)
    {
        if (isForce || !kept.ContainsKey(key))
        {
            // The window that asked first may close before it comes.
            if (isForce || running.GetValueOrDefault(key) is not { IsDone: false })
                running[key] = CoroutineManager.Shared.StartTask(Run(key));
            yield return running.GetValueOrDefault(key);
        }
        dst(kept.GetValueOrDefault(key));
    }

    /// <summary>The same for costly things: one at a time, and none for a caller that has stopped waiting.</summary>
    public IEnumerator GetInTurn(Action<T?> dst, TKey key)
    {
        while (!kept.ContainsKey(key) && running.Values.Any(task => !task.IsDone))
            yield return null;
        yield return Get(dst, key);
    }

    public void Forget(TKey key)
    {
        if (kept.Remove(key, out var thing))
            free?.Invoke(thing);
    }

    /// <summary>Fetches it anew for whoever asks next.</summary>
    public void Outdate(TKey key)
    {
        if (kept.Remove(key, out var old))
            replaced.Add(old);
    }

    public void ForgetAll()
    {
        foreach (var thing in kept.Values.Concat(replaced))
            free?.Invoke(thing);
        kept.Clear();
        replaced.Clear();
    }

    IEnumerator Run(TKey key)
    {
        try
        {
            yield return fetch(key, thing =>
            {
                Outdate(key);
                kept[key] = thing;
            });
        }
        finally
        {
            running.Remove(key);
        }
    }
}

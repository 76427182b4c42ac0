using System.Collections;

/// <summary>
/// Loads each object once, even if several callers want it at the same time, and keeps it. A failed load is repeated on the next request.
/// </summary>
/// <param name="fetch">Loads the object for a key and passes it on. It returns a task or an object to wait for.</param>
/// <param name="free">Frees an object that is no longer kept.</param>
public sealed class KeptFetch<TKey, T>(Func<TKey, Action<T>, object> fetch, Action<T>? free = null) where TKey : notnull where T : class
{
    readonly Dictionary<TKey, T> kept = [];
    readonly Dictionary<TKey, TaskHandle> running = [];

    // Outdated objects, which are freed later because open windows may still show them.
    readonly List<T> replaced = [];

    /// <summary>Calls back with the object; null if it could not be loaded.</summary>
    public IEnumerator Get(Action<T?> dst, TKey key, bool isForce = false)
    {
        if (isForce || !kept.ContainsKey(key))
        {
            // The load runs on a shared object, since the window that asked first may close before it ends.
            if (isForce || running.GetValueOrDefault(key) is not { IsDone: false })
                running[key] = CoroutineManager.Shared.StartTask(Run(key));
            yield return running.GetValueOrDefault(key);
        }
        dst(kept.GetValueOrDefault(key));
    }

    /// <summary>Loads large objects one after another. A caller that stops waiting before its turn starts no load.</summary>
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

    /// <summary>Replaces an object: the next request loads it again.</summary>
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

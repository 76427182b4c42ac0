using System.Collections;

/// <summary>
/// Cache that loads each object once, even if several callers want it at the same time. A failed load is repeated on the next request.
/// </summary>
/// <param name="fetch">Loads the object for a key and passes it on. It returns a coroutine or an object to wait for.</param>
/// <param name="free">Frees an object that is no longer kept.</param>
public sealed class KeptFetch<TKey, T>(Func<TKey, Action<T>, object> fetch, Action<T>? free = null) where TKey : notnull where T : class
{
    readonly Dictionary<TKey, T> kept = [];
    readonly Dictionary<TKey, TaskHandle> running = [];

    // Outdated objects. They are freed later, because open windows may still show them.
    readonly List<T> replaced = [];

    /// <summary>Calls back with the object; null if it could not be loaded.</summary>
    public IEnumerator Get(Action<T?> dst, TKey key, bool isForce = false)
    {
        if (isForce || !kept.ContainsKey(key))
        {
            // Runs the load on a shared object, because the window that first asked for the data may close before the load ends.
            if (isForce || running.GetValueOrDefault(key) is not { IsDone: false })
                running[key] = CoroutineManager.Shared.StartTask(Run(key));
            yield return running.GetValueOrDefault(key);
        }
        dst(kept.GetValueOrDefault(key));
    }

    /// <summary>Loads large objects one after another. If a caller stops waiting before its turn, its object is not loaded.</summary>
    public IEnumerator GetInTurn(Action<T?> dst, TKey key)
    {
        while (!kept.ContainsKey(key) && running.Values.Any(task => !task.IsDone))
            yield return null;
        yield return Get(dst, key);
    }

    /// <summary>Marks an object as outdated, so that the next request loads it again.</summary>
    public void Outdate(TKey key)
    {
        if (kept.Remove(key, out var old) && free is not null)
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

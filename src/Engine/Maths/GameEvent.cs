namespace Engine;

/// <summary>Listeners that are called in the order they were added; the list may change while it is raised.</summary>
public sealed class GameEvent
{
    Action[] _listeners = [];

    public int Count => _listeners.Length;

    public void Add(Action listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action listener) => _listeners = ListenerList.Without(_listeners, listener);

    public void Clear() => _listeners = [];

    public void Raise()
    {
        foreach (var listener in _listeners)
        {
            try { listener(); }
            catch (Exception e) { ListenerList.Report(listener, e); }
        }
    }
}

/// <summary>Listeners with one value.</summary>
public sealed class GameEvent<T>
{
    Action<T>[] _listeners = [];

    public int Count => _listeners.Length;

    public void Add(Action<T> listener) => _listeners = [.. _listeners, listener];

    public void Remove(Action<T> listener) => _listeners = ListenerList.Without(_listeners, listener);

    public void Clear() => _listeners = [];

    public void Raise(T value)
    {
        foreach (var listener in _listeners)
        {
            try { listener(value); }
            catch (Exception e) { ListenerList.Report(listener, e); }
        }
    }
}

static class ListenerList
{
    public static void Report(Delegate listener, Exception error) =>
        Log.Error("engine", $"The listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name} failed", error);

    public static TListener[] Without<TListener>(TListener[] listeners, TListener listener) where TListener : Delegate
    {
        var at = Array.IndexOf(listeners, listener);
        return at < 0 ? listeners : [.. listeners[..at], .. listeners[(at + 1)..]];
    }
}

namespace Engine;

/// <summary>
/// Base class for events. Listeners are called in the order in which they were added; the list may change while the event is raised.
/// </summary>
public abstract class ListenerList<TListener> where TListener : Delegate
{
    private protected ListenerList() { }

    private protected TListener[] Listeners { get; private set; } = [];

    public void Add(TListener listener) => Listeners = [.. Listeners, listener];

    /// <summary>Adds a listener that is called before all others.</summary>
    public void AddFirst(TListener listener) => Listeners = [listener, .. Listeners];

    /// <summary>Removes a listener once. Does nothing if the listener is not in the list.</summary>
    public void Remove(TListener listener)
    {
        var at = Array.IndexOf(Listeners, listener);
        if (at >= 0)
            Listeners = [.. Listeners[..at], .. Listeners[(at + 1)..]];
    }

    public void Clear() => Listeners = [];

    private protected static void Report(TListener listener, Exception error) =>
        Log.Error("engine", $"The listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name} failed", error);
}

/// <summary>An event without values.</summary>
public class GameEvent : ListenerList<Action>
{
    public void Raise()
    {
        foreach (var listener in Listeners)
        {
            try { listener(); }
            catch (Exception e) { Report(listener, e); }
        }
    }
}

/// <summary>An event that passes one value to its listeners.</summary>
public class GameEvent<T> : ListenerList<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var listener in Listeners)
        {
            try { listener(value); }
            catch (Exception e) { Report(listener, e); }
        }
    }
}

/// <summary>An event that passes two values to its listeners.</summary>
public class GameEvent<T1, T2> : ListenerList<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second)
    {
        foreach (var listener in Listeners)
        {
            try { listener(first, second); }
            catch (Exception e) { Report(listener, e); }
        }
    }
}

namespace Engine;

// What a component listens to, for as long as it is there.
public partial class Component
{
    List<Action>? _ends;

    /// <summary>Listens until this component is destroyed.</summary>
    protected void Follow<TListener>(ListenerList<TListener> source, TListener listener) where TListener : Delegate
    {
        source.Add(listener);
        AtEnd(() => source.Remove(listener));
    }

    /// <summary>Undoes something once this component is destroyed.</summary>
    protected void AtEnd(Action end) => (_ends ??= []).Add(end);

    /// <summary>Stops listening now, and undoes what else waits for the end.</summary>
    protected internal void StopFollowing()
    {
        var ends = _ends;
        _ends = null;
        ends?.ForEach(end => end());
    }
}

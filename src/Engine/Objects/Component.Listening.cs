namespace Engine;

// Event listeners and callbacks that are removed together with the component.
public partial class Component
{
    List<Action>? _ends;

    /// <summary>Adds a listener to an event, and removes it when this component is destroyed.</summary>
    protected void Follow<TListener>(ListenerList<TListener> source, TListener listener) where TListener : Delegate
    {
        source.Add(listener);
        AtEnd(() => source.Remove(listener));
    }

    /// <summary>Registers a callback that runs when this component is destroyed.</summary>
    protected void AtEnd(Action end) => (_ends ??= []).Add(end);

    /// <summary>Removes the component's listeners and runs its registered callbacks now, before the component is destroyed.</summary>
    protected internal void StopFollowing()
    {
        var ends = _ends;
        _ends = null;
        ends?.ForEach(end => end());
    }
}

namespace Engine;

/// <summary>
/// Base class for components that read input devices for the event system on the same object. If there are several, the first one that
/// wants to be active is used.
/// </summary>
public abstract class InputModule : Component
{
    protected EventSystem Events => Get<EventSystem>() ?? throw new InvalidOperationException($"{GetType().Name} on '{Object.Name}' needs an event system beside it.");

    /// <summary>Whether the machine has the input devices that the module needs.</summary>
    public virtual bool IsSupported => true;

    /// <summary>Whether the player started to use the module's input devices in this frame.</summary>
    public virtual bool WantsActivation() => true;

    /// <summary>Called when this module takes over from another one.</summary>
    public virtual void Activate() { }

    /// <summary>Called when another module takes over. Ends all presses.</summary>
    public virtual void Deactivate() { }

    /// <summary>Called in every frame before any events are sent, even if the module is not active.</summary>
    public virtual void Sample() { }

    /// <summary>Sends the events of this frame.</summary>
    public abstract void Process();
}

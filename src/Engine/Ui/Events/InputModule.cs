namespace Engine;

/// <summary>Reads devices for the event system on its object. The first of several that wants to be active works.</summary>
public abstract class InputModule : Component
{
    protected EventSystem Events => Get<EventSystem>() ?? throw new InvalidOperationException($"{GetType().Name} on '{Object.Name}' needs an event system beside it.");

    /// <summary>Whether this machine has the devices for it.</summary>
    public virtual bool IsSupported => true;

    /// <summary>Whether the player began to use it in this frame.</summary>
    public virtual bool WantsActivation() => true;

    /// <summary>Begins to work in the place of another module.</summary>
    public virtual void Activate() { }

    /// <summary>Lets go of everything that it holds.</summary>
    public virtual void Deactivate() { }

    /// <summary>Runs every frame before anything is processed, active or not.</summary>
    public virtual void Sample() { }

    /// <summary>Sends the events of this frame.</summary>
    public abstract void Process();
}

namespace Engine;

/// <summary>Phases of a frame, in order.</summary>
public enum Phase
{
    /// <summary>Reads keyboard, mouse and other devices.</summary>
    Input,
    /// <summary>Handles messages from the network.</summary>
    Network,
    /// <summary>Handles navigation by game pad, and events of the interface.</summary>
    Events,
    /// <summary>Calls the start hooks of new components.</summary>
    Start,
    /// <summary>Runs the fixed time steps that are due.</summary>
    FixedStep,
    /// <summary>Calls the update hooks of components.</summary>
    Update,
    /// <summary>Continues coroutines whose wait is over.</summary>
    Tasks,
    /// <summary>Advances animations and tweens.</summary>
    Animation,
    /// <summary>Calls the late update hooks of components.</summary>
    LateUpdate,
    /// <summary>Changes scenes and destroys objects.</summary>
    Cleanup,
    /// <summary>Lays out changed parts of the interface.</summary>
    Layout,
    /// <summary>Draws the frame and updates the sound.</summary>
    Draw,
    /// <summary>Continues coroutines that wait for the end of the frame.</summary>
    EndOfFrame,
}

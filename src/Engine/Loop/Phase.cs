namespace Engine;

/// <summary>Phases of a frame, in their order.</summary>
public enum Phase
{
    /// <summary>Reads keyboard, mouse and other devices.</summary>
    Input,
    /// <summary>Hands on messages from the network.</summary>
    Network,
    /// <summary>Handles pad navigation and interface events.</summary>
    Events,
    /// <summary>Calls the start hooks of new components.</summary>
    Start,
    /// <summary>Runs the fixed steps that are due.</summary>
    FixedStep,
    /// <summary>Calls the update hooks of components.</summary>
    Update,
    /// <summary>Continues tasks whose wait is over.</summary>
    Tasks,
    /// <summary>Moves motions and tweens on.</summary>
    Animation,
    /// <summary>Calls the late update hooks of components.</summary>
    LateUpdate,
    /// <summary>Changes scenes and destroys objects.</summary>
    Cleanup,
    /// <summary>Lays out changed parts of the interface.</summary>
    Layout,
    /// <summary>Draws the picture and updates the sound.</summary>
    Draw,
    /// <summary>Continues tasks that wait for the end of the frame.</summary>
    EndOfFrame,
}

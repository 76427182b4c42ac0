namespace Engine;

/// <summary>What happens in one frame, in this order.</summary>
public enum Phase
{
    /// <summary>Devices are read.</summary>
    Input,
    /// <summary>What the network brought is handed on.</summary>
    Network,
    /// <summary>Pad map and interface events.</summary>
    Events,
    /// <summary>First-frame hooks of new components.</summary>
    Start,
    /// <summary>Fixed steps, as many as the time asks for.</summary>
    FixedStep,
    /// <summary>Update hooks in the order of their numbers.</summary>
    Update,
    /// <summary>Tasks whose wait is over.</summary>
    Tasks,
    /// <summary>Motions and tweens take their new poses.</summary>
    Animation,
    /// <summary>Late hooks in the order of their numbers.</summary>
    LateUpdate,
    /// <summary>Scene changes and queued destructions.</summary>
    Cleanup,
    /// <summary>Rectangles that changed are laid out.</summary>
    Layout,
    /// <summary>Pictures and sound go out.</summary>
    Draw,
    /// <summary>Tasks that wait for the end of the frame.</summary>
    EndOfFrame,
}

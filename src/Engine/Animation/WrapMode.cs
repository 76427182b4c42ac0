namespace Engine;

/// <summary>Behaviour of a motion at its end.</summary>
public enum WrapMode
{
    /// <summary>The clip's own behaviour.</summary>
    Default,
    /// <summary>The motion ends, and the bones stay where they are.</summary>
    Once,
    Loop,
    /// <summary>The motion plays forward and backward in turns.</summary>
    PingPong,
    /// <summary>The motion holds its last pose and still counts as playing.</summary>
    Clamp,
}

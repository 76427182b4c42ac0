namespace Engine;

/// <summary>What a motion does at its end.</summary>
public enum WrapMode
{
    /// <summary>As the clip itself says.</summary>
    Default,
    /// <summary>It ends, and the bones stay where they are.</summary>
    Once,
    Loop,
    /// <summary>Forward and backward in turns.</summary>
    PingPong,
    /// <summary>It holds the last pose and counts as playing.</summary>
    Clamp,
}

namespace Engine;

/// <summary>Behaviour of an animation at its end.</summary>
public enum WrapMode
{
    /// <summary>Uses the behaviour that the animation clip defines.</summary>
    Default,
    /// <summary>The animation ends, and the bones keep their last pose.</summary>
    Once,
    Loop,
    /// <summary>The animation plays forward and backward alternately.</summary>
    PingPong,
    /// <summary>The animation keeps its last pose and still counts as playing.</summary>
    Clamp,
}

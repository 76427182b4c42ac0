namespace Engine;

/// <summary>
/// Marks a field that templates can set and that is copied with its object. References to a part of the copied object point to the copy of
/// that part.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class BoundAttribute : Attribute;

/// <summary>
/// Marks a component that effects and films can contain. They come from servers, so they must not contain any others: a visited world could
/// open web pages in the player's browser with them, for example.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EffectPartAttribute : Attribute;

/// <summary>Order in which a component's hooks run among those of all components. Lower numbers run first; 0 is the default.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute : Attribute
{
    /// <summary>Order of the update hook.</summary>
    public int Update { get; init; }

    /// <summary>Order of the late update hook.</summary>
    public int Late { get; init; }
}

using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Anything that can be destroyed while somebody still holds it.</summary>
public abstract class EngineObject
{
    /// <summary>The name by which it is found and logged.</summary>
    public string Name { get; set; } = "";

    /// <summary>True from the call that destroys it; drawing, layout and hits leave it out.</summary>
    public bool IsDying { get; internal set; }

    /// <summary>True once it is gone.</summary>
    public bool IsDestroyed { get; internal set; }
}

/// <summary>The one test for "none" and "destroyed".</summary>
public static class Existence
{
    /// <summary>True while there is an object and it has not been destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };
}

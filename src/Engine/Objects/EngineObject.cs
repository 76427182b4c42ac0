using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Base class for everything that can be destroyed while other code still refers to it.</summary>
public abstract class EngineObject
{
    /// <summary>Name for searches and log messages.</summary>
    public string Name { get; set; } = "";

    /// <summary>Whether the object is about to be destroyed. It is then no longer drawn or laid out, and cannot be clicked.</summary>
    public bool IsDying { get; internal set; }

    /// <summary>Whether the object has been destroyed.</summary>
    public bool IsDestroyed { get; internal set; }
}

/// <summary>Checks for references that may be null or destroyed.</summary>
public static class Existence
{
    /// <summary>Whether the reference is not null and its object has not been destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDestroyed: false };
}

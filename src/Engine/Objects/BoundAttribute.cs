namespace Engine;

/// <summary>Marks a field that templates fill and copies take over. References into a copied tree point into the copy.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class BoundAttribute : Attribute;

/// <summary>Gives a component's hooks their place among the others; lower runs first, 0 is usual.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute : Attribute
{
    /// <summary>The place among the updates.</summary>
    public int Update { get; init; }

    /// <summary>The place among the late updates.</summary>
    public int Late { get; init; }
}

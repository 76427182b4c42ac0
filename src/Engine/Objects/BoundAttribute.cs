namespace Engine;

/// <summary>Marks a field that templates fill and copies take over. References into a copied tree point into the copy.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class BoundAttribute : Attribute;

/// <summary>Order in which a component's hooks run among all components; lower numbers run first, 0 is usual.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute : Attribute
{
    /// <summary>Order number for the update hook.</summary>
    public int Update { get; init; }

    /// <summary>Order number for the late update hook.</summary>
    public int Late { get; init; }
}

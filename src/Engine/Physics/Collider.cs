namespace Engine;

/// <summary>Something that stands still and stops rays and bodies. The layer of its object says who cares.</summary>
public abstract class Collider : Component
{
    internal static readonly List<Collider> Live = [];

    /// <summary>Where a ray meets it within a length, seen from the side to which it faces.</summary>
    protected internal abstract bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal);

    /// <summary>The nearest of its points within a distance, for each face that is near.</summary>
    protected internal abstract void FindNear(Vector3 middle, float distance, List<(Vector3 Point, Vector3 Normal)> found);

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);
}

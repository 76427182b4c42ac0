namespace Engine;

/// <summary>
/// Collider that consists of triangles and moves with its object: walls, obstacles, water, lifts. The object must have the same scale on
/// all axes.
/// </summary>
public sealed class MeshCollider : Collider
{
    [Bound]
    TriangleTree _tree = new([], []);

    /// <summary>Replaces the triangles of the collider.</summary>
    public void Set(Vector3[] corners, int[] indices) => _tree = new(corners, indices);

    protected internal override bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        if (!_tree.Ray(ToLocalBeam(origin, direction), length, out distance, out normal))
            return false;
        normal = ToWorldNormal(normal);
        return true;
    }

    protected internal override void FindNear(Vector3 middle, float distance, List<Contact> found)
    {
        var first = found.Count;
        _tree.FindNear(Vector3.Transform(middle, ToLocal), distance * Vector3.TransformNormal(Vector3.UnitX, ToLocal).Length(), found);
        for (var i = first; i < found.Count; i++)
            found[i] = new(Transform.ToWorld(found[i].Point), ToWorldNormal(found[i].Normal));
    }
}

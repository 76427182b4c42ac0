using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Triangles in the space of the world: walls, things, water.</summary>
public sealed class MeshCollider : Collider
{
    readonly List<IDynamicTreeProxy> _near = [];
    DynamicTree _tree = new((_, _) => false);

    /// <summary>Takes these triangles in place of those before.</summary>
    public void Set(Vector3[] corners, int[] indices)
    {
        _tree = new((_, _) => false);
        for (var i = 0; i < indices.Length; i += 3)
            _tree.AddProxy(new Triangle(corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]]), false);
    }

    /// <inheritdoc/>
    protected internal override bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var isHit = _tree.RayCast(origin, direction, length, null, null, out _, out var facing, out distance);
        normal = facing;
        return isHit;
    }

    /// <inheritdoc/>
    protected internal override void FindNear(Vector3 middle, float distance, List<(Vector3 Point, Vector3 Normal)> found)
    {
        _near.Clear();
        var reach = new Vector3(distance);
        _tree.Query(_near, new JBoundingBox(middle - reach, middle + reach));
        foreach (var proxy in _near)
        {
            var triangle = (Triangle)proxy;
            var point = triangle.Nearest(middle);
            if (Vector3.DistanceSquared(point, middle) <= distance * distance)
                found.Add((point, triangle.Normal));
        }
    }
}

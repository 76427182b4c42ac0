namespace FurnitureControl;

/// <summary>Finds the nearest object within a sphere.</summary>
public sealed class SphereSensor(Vector3 position, float radius)
{
    readonly List<Collider> _near = [];

    public Vector3 position { get; set; } = position;
    public float radius { get; set; } = radius;

    /// <summary>
    /// Returns the nearest object, measured to the objects' centres. Objects that only touch the edge of the sphere are mostly left out.
    /// </summary>
    public SceneObject? GetObject(Predicate<SceneObject> predicate)
    {
        Physics.FindTouched(position, radius, -1, _near);
        var found = (SceneObject?)null;
        var least = radius * radius + 1;
        for (var i = _near.Count - 1; i >= 0; i--)
        {
            var thing = _near[i].Object;
            var distance = Vector3.DistanceSquared(thing.Transform.Position, position);
            if (distance < least && predicate(thing))
            {
                found = thing;
                least = distance;
            }
        }
        return found;
    }
}

namespace FurnitureControl;

/// <summary>Finds what is nearest within a ball.</summary>
public sealed class SphereSensor(Vector3 position, float radius)
{
    readonly List<Collider> _near = [];

    public Vector3 position { get; set; } = position;
    public float radius { get; set; } = radius;

    /// <summary>Things are as far away as their middle; what only reaches into the ball hardly counts.</summary>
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

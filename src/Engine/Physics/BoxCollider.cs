namespace Engine;

/// <summary>A box that blocks rays and characters, and moves with its object.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>Centre and size of the box in metres, relative to the object.</summary>
    [Bound]
    public Vector3 Center, Size = Vector3.One;

    Bounds Bounds => new(Center - Size / 2, Center + Size / 2);

    protected internal override bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var beam = ToLocalBeam(origin, direction);
        var leave = Bounds.Cross(beam, out var enter);
        distance = MathF.Max(enter.X, MathF.Max(enter.Y, enter.Z));
        normal = default;
        if (!(distance > 0 && distance <= leave && distance <= length))
            return false;
        var axis = distance == enter.X ? 0 : distance == enter.Y ? 1 : 2;
        normal[axis] = -MathF.Sign(beam.Direction[axis]);
        normal = ToWorldNormal(normal);
        return true;
    }

    protected internal override void FindNear(Vector3 middle, float distance, List<Contact> found)
    {
        var inside = Vector3.Transform(middle, ToLocal);
        var nearest = Vector3.Clamp(inside, Bounds.Min, Bounds.Max);
        var point = Transform.ToWorld(nearest);
        if (!(Vector3.DistanceSquared(point, middle) <= distance * distance))
            return;
        // The upper edges of the box count as walls, which push bodies away, and not as ground.
        var away = inside - nearest;
        found.Add(new(point, ToWorldNormal(away.X != 0 || away.Z != 0 ? away with { Y = 0 } : away)));
    }
}

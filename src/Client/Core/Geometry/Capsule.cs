/// <summary>A capsule: the space that a ball covers when it moves in a straight line.</summary>
public sealed class Capsule(Vector3 position, Vector3 direction, float radius)
{
    public Vector3 Position { get; private set; } = position;
    public Vector3 Direction { get; private set; } = direction;
    public float Radius { get; private set; } = radius;
    public Vector3 EndPosition => Position + Direction;

    /// <summary>Sets all values, so that a loop of hit tests can reuse a single object.</summary>
    public Capsule Reset(Vector3 position, Vector3 direction, float radius)
    {
        Position = position;
        Direction = direction;
        Radius = radius;
        return this;
    }

    public bool Hit(Sphere3 sphere)
    {
        var squared = Direction.LengthSquared();
        var along = squared > 0 ? Math.Clamp(Vector3.Dot(sphere.Center - Position, Direction) / squared, 0, 1) : 0;
        var reach = sphere.Radius + Radius;
        return Vector3.DistanceSquared(Position + Direction * along, sphere.Center) <= reach * reach;
    }
}

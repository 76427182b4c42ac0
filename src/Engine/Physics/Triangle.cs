using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>One face of a collider. It is there only for what comes from its front.</summary>
sealed class Triangle(Vector3 a, Vector3 b, Vector3 c) : IDynamicTreeProxy, IRayCastable
{
    public Vector3 Normal { get; } = Vector3.Cross(b - a, c - a).Normalised();

    public int NodePtr { get; set; }
    public int SetIndex { get; set; } = -1;
    public JVector Velocity => JVector.Zero;
    public JBoundingBox WorldBoundingBox { get; } = new(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));

    public bool RayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        (normal, lambda) = (Normal, 0);
        Vector3 along = direction, from = origin;
        var facing = Vector3.Dot(along, Normal);
        if (facing >= 0)
            return false;
        lambda = Vector3.Dot(a - from, Normal) / facing;
        var point = from + along * lambda;
        return lambda >= 0 && IsInside(point, a, b) && IsInside(point, b, c) && IsInside(point, c, a);
    }

    /// <summary>The point of the face that is nearest to another.</summary>
    public Vector3 Nearest(Vector3 to)
    {
        var flat = to - Normal * Vector3.Dot(to - a, Normal);
        if (IsInside(flat, a, b) && IsInside(flat, b, c) && IsInside(flat, c, a))
            return flat;
        var (ab, bc, ca) = (OnEdge(to, a, b), OnEdge(to, b, c), OnEdge(to, c, a));
        var nearest = Vector3.DistanceSquared(ab, to) <= Vector3.DistanceSquared(bc, to) ? ab : bc;
        return Vector3.DistanceSquared(nearest, to) <= Vector3.DistanceSquared(ca, to) ? nearest : ca;
    }

    bool IsInside(Vector3 point, Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, point - from), Normal) >= -1e-5f;

    static Vector3 OnEdge(Vector3 point, Vector3 from, Vector3 to)
    {
        var edge = to - from;
        var length = edge.LengthSquared();
        return length <= 0 ? from : from + edge * Math.Clamp(Vector3.Dot(point - from, edge) / length, 0, 1);
    }
}

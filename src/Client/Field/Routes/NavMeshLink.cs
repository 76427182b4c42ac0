/// <summary>A way from one place to another without ground between them. Its places are seen from its object.</summary>
public sealed class NavMeshLink : Component
{
    internal static readonly List<NavMeshLink> Live = [];

    [Bound] public Vector3 startPoint, endPoint;
    [Bound] public float width = 1;

    /// <summary>It also leads back.</summary>
    [Bound] public bool bidirectional = true;

    /// <summary>Where the way ends for somebody who stands at its other end, or none.</summary>
    internal Vector3? EndFrom(Vector3 place, float reach)
    {
        var (start, end) = (ToWorld(startPoint), ToWorld(endPoint));
        return Vector3.Distance(place, start) < reach ? end : bidirectional && Vector3.Distance(place, end) < reach ? start : null;
    }

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    Vector3 ToWorld(Vector3 point) => Transform.Position + Vector3.Transform(point, Transform.Rotation);
}

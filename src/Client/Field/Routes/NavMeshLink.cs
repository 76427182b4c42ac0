/// <summary>
/// Connects two positions that have no ground between them, for example by a jump or a portal. The positions are relative to the link's
/// object.
/// </summary>
public sealed class NavMeshLink : Component
{
    internal static readonly List<NavMeshLink> Live = [];

    [Bound] public Vector3 startPoint, endPoint;
    [Bound] public float width = 1;

    /// <summary>Whether the link can be used in both directions.</summary>
    [Bound] public bool bidirectional = true;

    /// <summary>Start and end of the link in world coordinates, for each direction in which the link can be used.</summary>
    internal IEnumerable<(Vector3 From, Vector3 To)> Ways
    {
        get
        {
            var start = ToWorld(startPoint);
            var end = ToWorld(endPoint);
            yield return (start, end);
            if (bidirectional)
                yield return (end, start);
        }
    }

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);

    Vector3 ToWorld(Vector3 point) => Transform.Position + Vector3.Transform(point, Transform.Rotation);
}

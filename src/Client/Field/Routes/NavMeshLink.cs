/// <summary>
/// A link between two places without ground between them, such as a jump or a portal. Its points are relative to its object.
/// </summary>
public sealed class NavMeshLink : Component
{
    internal static readonly List<NavMeshLink> Live = [];

    [Bound] public Vector3 startPoint, endPoint;
    [Bound] public float width = 1;

    /// <summary>Whether the link leads back as well.</summary>
    [Bound] public bool bidirectional = true;

    /// <summary>Start and end of the link in the world, in every direction in which it can be used.</summary>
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

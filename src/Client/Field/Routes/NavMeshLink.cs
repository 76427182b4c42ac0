/// <summary>A way from one place to another without ground between them. Its places are seen from its object.</summary>
public sealed class NavMeshLink : Component
{
    internal static readonly List<NavMeshLink> Live = [];

    [Bound] public Vector3 startPoint, endPoint;
    [Bound] public float width = 1;

    /// <summary>It also leads back.</summary>
    [Bound] public bool bidirectional = true;

    /// <summary>Where one can jump off, and where he lands.</summary>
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

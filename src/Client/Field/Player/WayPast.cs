/// <summary>Leads a character around a small obstacle that it runs against, such as a post, a fire or a crate.</summary>
public sealed class WayPast
{
    /// <summary>
    /// Maximum number of metres by which the way around an obstacle may be longer than the straight line. Players who run against a house
    /// want to stop there.
    /// </summary>
    const float LongestDetour = 3;

    /// <summary>
    /// Fraction of its speed below which a character counts as blocked. Above it, the character slides along the obstacle without help.
    /// </summary>
    const float LeastProgress = 0.5f;

    /// <summary>
    /// Cosine of the angle by which the stick may turn before the detour is cancelled. It allows for small movements of the camera as well.
    /// </summary>
    const float SameDirection = 0.9f;
    const float Forward = 0.3f;
    const double Pause = 0.2;

    /// <summary>Distances in metres behind the blocked position at which free ground is searched.</summary>
    static readonly float[] Behind = [1.5f, 2.5f, 3.5f];

    readonly RouteFinder _routes = new();
    Vector3 _before, _wanted, _aside, _free;
    double _nextLook;

    /// <summary>Direction in which to walk to get where the stick points, around an obstacle if necessary.</summary>
    public Vector3 Lead(Vector3 position, Vector3 wanted, float speed, bool isAtWall)
    {
        var isHeldUp = isAtWall && Vector3.Dot(position - _before, wanted) < LeastProgress * speed * Clock.Delta;
        _before = position;
        if (Vector3.Dot(_wanted, wanted) < SameDirection)
            _aside = Vector3.Zero;
        if (isHeldUp && _aside == Vector3.Zero && Clock.Now >= _nextLook)
            Look(position, wanted);
        if (Vector3.Dot(_free - position, _aside) <= 0)
            _aside = Vector3.Zero;
        return _aside == Vector3.Zero ? wanted : (_aside + wanted * Forward).Normalised();
    }

    void Look(Vector3 position, Vector3 wanted)
    {
        _wanted = wanted;
        _nextLook = Clock.Now + Pause;
        var right = new Vector3(wanted.Z, 0, -wanted.X);
        foreach (var behind in Behind)
        {
            var corners = _routes.Find(position, position + wanted * behind);
            if (!_routes.IsComplete || corners.Exists(_routes.IsLanding) || LengthOf(corners, position) > behind + LongestDetour)
                continue;
            _free = corners.MaxBy(corner => MathF.Abs(Vector3.Dot(corner - position, right)));
            _aside = right * MathF.Sign(Vector3.Dot(_free - position, right));
            return;
        }
    }

    static float LengthOf(List<Vector3> corners, Vector3 from)
    {
        var length = 0f;
        foreach (var corner in corners)
        {
            length += Vector3.Distance(from, corner);
            from = corner;
        }
        return length;
    }
}

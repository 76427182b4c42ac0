/// <summary>Leads a character that runs against a post, a fire or a crate around it.</summary>
public sealed class WayPast
{
    /// <summary>
    /// Most metres by which a way around an obstacle may be longer than the straight one. Players who run against a house want to stand
    /// there.
    /// </summary>
    const float LongestDetour = 3;

    /// <summary>
    /// Share of its speed below which a character counts as held up. Above it, the character slides along the obstacle by itself.
    /// </summary>
    const float LeastProgress = 0.5f;

    /// <summary>
    /// Cosine of the angle by which the stick may turn before the way is given up. It leaves room for the camera, which swings a little,
    /// too.
    /// </summary>
    const float SameDirection = 0.9f;
    const float Forward = 0.3f;
    const double Pause = 0.2;

    /// <summary>Metres beyond the place where the character is held up at which a free way is searched.</summary>
    static readonly float[] Behind = [1.5f, 2.5f, 3.5f];

    readonly RouteFinder _routes = new();
    Vector3 _before, _wanted, _aside, _free;
    double _nextLook;

    /// <summary>Direction in which to walk, around an obstacle if needed, to get where the stick points.</summary>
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

// Other players are reported twice a second. Walking players are expected to walk on until the next report, so that friends who run or ride
// together see each other side by side.
public partial class FieldPlayerController
{
    /// <summary>Number of report intervals after which a player is no longer expected to walk on.</summary>
    const float Patience = 1.5f;

    Vector3 _course;
    double _reportTime = double.NegativeInfinity;
    bool _isSettingOut, _isGoingOn;

    /// <summary>Distance and direction that a player has probably moved since the last report.</summary>
    Vector3 Lead
    {
        get
        {
            var wait = (float)(Clock.Now - _reportTime) / NetManager.moveSendInterval;
            _isGoingOn &= wait < Patience;
            return _isGoingOn ? _course * (wait / Patience) : Vector3.Zero;
        }
    }

    /// <summary>Part of a way that is free, up to the next wall.</summary>
    protected Vector3 UpToWalls(Vector3 from, Vector3 way)
    {
        var length = way.Length();
        return length > 0 && Physics.Ray(from + Vector3.UnitY, way, length + colisionRadius, bodyMask) is { } wall
            ? way * Math.Max(0, (wall.Distance - colisionRadius) / length)
            : way;
    }

    // A report is two steps ahead of players who start to walk, one ahead of those who walk on, and none ahead of those who stop. So the
    // distance between two reports tells which of these it is.
    void Expect(Vector3 position)
    {
        const float doubt = 0.5f;
        var way = position - moveToPos;
        var wait = (Clock.Now - _reportTime) / NetManager.moveSendInterval;
        var length = new Vector2(way.X, way.Z).Length();
        var stretch = runSpeed * NetManager.moveSendInterval;
        var isWalkingOn = wait < 2 && length > stretch - (_isSettingOut ? 1 : 0) - doubt && length < 2 * stretch;
        _isSettingOut = !isWalkingOn && wait > 0.9 && length > 2 - doubt && length < 2 + stretch / 2;
        _isGoingOn = IsOPC && (isWalkingOn || _isSettingOut);
        // The expected way climbs with the ground, since a hill would otherwise count as a wall.
        _course = _isGoingOn ? UpToWalls(position, way / length * stretch * Patience) : Vector3.Zero;
        _reportTime = Clock.Now;
    }
}

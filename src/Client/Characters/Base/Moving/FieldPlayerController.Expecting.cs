// Positions of other players are reported twice a second. Until the next report, walking players are assumed to walk on, so that friends
// who run or ride together see each other side by side.
public partial class FieldPlayerController
{
    /// <summary>Number of report intervals after which a player is no longer assumed to walk on.</summary>
    const float Patience = 1.5f;

    Vector3 _course;
    double _reportTime = double.NegativeInfinity;
    bool _isSettingOut, _isGoingOn;

    /// <summary>Estimated movement of a player since the last report.</summary>
    Vector3 Lead
    {
        get
        {
            var wait = (float)(Clock.Now - _reportTime) / NetManager.moveSendInterval;
            _isGoingOn &= wait < Patience;
            return _isGoingOn ? _course * (wait / Patience) : Vector3.Zero;
        }
    }

    /// <summary>Returns the part of a movement up to the next wall.</summary>
    protected Vector3 UpToWalls(Vector3 from, Vector3 way)
    {
        var length = way.Length();
        return length > 0 && Physics.Ray(from + Vector3.UnitY, way, length + colisionRadius, bodyMask) is { } wall
            ? way * Math.Max(0, (wall.Distance - colisionRadius) / length)
            : way;
    }

    // A reported position lies ahead of the player: by two steps when the player starts to walk, by one step while walking, and not at all
    // when stopping. The distance between two reports therefore tells which of the three the player is doing.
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
        // The estimated path follows the ground upwards, because a hill would otherwise count as a wall.
        _course = _isGoingOn ? UpToWalls(position, way / length * stretch * Patience) : Vector3.Zero;
        _reportTime = Clock.Now;
    }
}

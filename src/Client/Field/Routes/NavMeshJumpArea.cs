/// <summary>Areas around both ends of a navmesh link. Characters can jump from one area to the other.</summary>
public sealed class NavMeshJumpArea : Component
{
    public enum JumpDirectionType { Both, StartToEnd, EndToStart }

    /// <summary>Additional size of both areas in metres, beyond the link.</summary>
    const float Margin = 2;

    /// <summary>
    /// Height difference in metres from which on a jump may end anywhere, not only in the area around the other end of the link.
    /// </summary>
    const float Drop = 0.5f;

    [Bound] public JumpDirectionType jumpDirection;

    NavMeshLink _navMeshLink = null!;

    /// <summary>Jump area in which the player's own character stands; null if it is in none.</summary>
    public static NavMeshJumpArea? Current { get => field.Exists() ? field : null; set; }

    /// <summary>Whether a route from start to end can use this area's jump.</summary>
    public bool CanJump(Vector3 start, Vector3 end)
    {
        var from = ToLocal(start);
        var to = ToLocal(end);
        var length = _navMeshLink.endPoint.Z - _navMeshLink.startPoint.Z;
        var isForward = to.Z >= from.Z == length >= 0;
        var isSteep = MathF.Abs(end.Y - start.Y) >= Drop;
        return isForward
            ? jumpDirection != JumpDirectionType.EndToStart && IsAtStart(from) && (isSteep || IsAtEnd(to))
            : _navMeshLink.bidirectional && jumpDirection != JumpDirectionType.StartToEnd && IsAtEnd(from) && (isSteep || IsAtStart(to));
    }

    protected override void OnCreate() => _navMeshLink = Object.GetOrAdd<NavMeshLink>();

    protected override void OnFixedStep()
    {
        if (!PlayerController.inst.Exists())
            return;
        var place = ToLocal(PlayerController.inst.Transform.Position);
        if (IsAtStart(place) || IsAtEnd(place))
            Current = this;
        else if (Current == this)
            Current = null;
    }

    bool IsAtStart(Vector3 place) => IsInBox(place, _navMeshLink.startPoint, _navMeshLink.endPoint);
    bool IsAtEnd(Vector3 place) => IsInBox(place, _navMeshLink.endPoint, _navMeshLink.startPoint);

    // Each area covers the half of the link that is nearer to its end.
    bool IsInBox(Vector3 place, Vector3 near, Vector3 far)
    {
        var way = Vector3.Abs(place - (3 * near + far) / 4);
        var length = Vector3.Abs(far - near) / 2;
        return way.X <= (_navMeshLink.width + Margin) / 2 && way.Y <= (length.Y + Margin) / 2 && way.Z <= (length.Z + Margin) / 2;
    }

    Vector3 ToLocal(Vector3 place) => Vector3.Transform(place - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
}

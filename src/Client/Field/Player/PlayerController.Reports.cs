// Reports the player's position to the server: slightly ahead while the character walks, and immediately when it stops.
public partial class PlayerController
{
    const double IdleReportTime = 10;
    const float SamePlace = 1e-10f;

    double m_sent_time = double.NegativeInfinity;
    Vector3 m_sent_pos = new(0, -30000, 0);
    Vector3 _placeBefore;

    bool IsReportDue => Clock.Now - m_sent_time > NetManager.moveSendInterval;

    /// <summary>Reports the character's position to the server.</summary>
    public void SendPosToNetwork(Vector3 position)
    {
        m_sent_pos = position;
        m_sent_time = Clock.Now;
        NetManager.inst?.SendMove(position, Transform.WorldAngles);
    }

    void ReportWalking()
    {
        if (walkThisFrame && IsReportDue)
            SendPosToNetwork(Transform.Position + UpToWalls(Transform.Position, Progress() * (walkLastFrame ? 1 : 2)));
    }

    // Other clients do not check for walls, so the reported movement must end before one. Otherwise they would show the player behind the
    // wall.
    Vector3 Progress()
    {
        var way = frameTime > 0 ? (Transform.Position - _placeBefore) with { Y = 0 } / (runSpeed * frameTime) : Vector3.Zero;
        return way.LengthSquared() > 1 ? way.Normalised() : way;
    }

    void ReportIdling()
    {
        var isSamePlace = Vector3.DistanceSquared(Transform.Position, m_sent_pos) < SamePlace;
        if (moveFloor.onMoveFloor ? IsReportDue : !isSamePlace || Clock.Now - m_sent_time > IdleReportTime)
            SendPosToNetwork(Transform.Position);
    }

    void ReportJump()
    {
        var position = Transform.Position;
        SendPosToNetwork(position);
        if (NetManager.inst is { isLogin: true } net)
            net.SendJump(moveDirection.X, moveDirection.Z, position);
    }

    void ReportRolling()
    {
        SendPosToNetwork(Transform.Position);
        if (NetManager.inst is { isLogin: true } net)
            net.SendRolling(Transform.WorldAngles, Transform.Position);
    }
}

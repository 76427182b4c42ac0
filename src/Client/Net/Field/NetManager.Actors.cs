public partial class NetManager
{
    /// <summary>
    /// Finds who acts in the field, and notes that it is still there. None for those who are not drawn, and for those of
    /// whom the server is only being asked.
    /// </summary>
    public FieldPlayerController? FindActor(SeatNo seatId, Vector3 position, bool force_prefer, bool ignore_range)
    {
        if (!isLogined || GetFieldPlayerCtrlWithRequest(seatId, position, force_prefer, ignore_range) is not { } actor
            || actor is { IsOPC: true, isRendering: false })
            return null;
        actor.ResetAliveTime();
        return actor;
    }
}

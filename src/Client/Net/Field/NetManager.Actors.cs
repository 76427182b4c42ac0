public partial class NetManager
{
    /// <summary>
    /// Finds a character that acts in the field, and notes that it is still there. Null if the character is not shown, or if the server is
    /// still being asked about it.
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

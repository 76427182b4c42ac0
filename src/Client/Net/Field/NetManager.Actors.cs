public partial class NetManager
{
    /// <summary>
    /// Returns a character for which the server has reported an action, and restarts the time after which silent characters are removed.
    /// Returns null if the character is not shown, or not known yet.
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

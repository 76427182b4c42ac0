public partial class NetManager
{
    /// <summary>
    /// Returns a character that does something on the map, and notes that it is still there. Returns null if the character is not shown, or
    /// if the client still waits for its description from the server.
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

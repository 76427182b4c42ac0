/// <summary>Tells the client which traps are triggered.</summary>
public sealed class TrapInfoResponsePacket : ResponsePacket
{
    /// <summary>
    /// Starts as an empty array, so a packet that has not been through Body yet has no traps to
    /// loop over.
    /// </summary>
    public TrapInfo[]? trapInfoS = [];

    public override void Body(Codec c)
    {
        // A trap's data is spread over three runs: this list with the low part of the owner's
        // seat, then the high parts of all seats, then all flags. Merging the loops would change
        // the message layout.
        c.List16(ref trapInfoS, (c, ref trap) =>
        {
            c.I32(ref trap.trap_uid);
            c.U8(ref trap.owner_teamType);
            c.SeatNoLo(ref trap.owner_seatId);
            c.I32(ref trap.skill_id);
            c.Vector3(ref trap.position);
            c.F32(ref trap.delay);
        });
        // AsSpan turns a null array into an empty span, so the loop is then skipped. The ref
        // variable writes into the array element; a plain copy of the struct would lose the value.
        foreach (ref var trap in trapInfoS.AsSpan())
            c.SeatNoHi(ref trap.owner_seatId);
        foreach (ref var trap in trapInfoS.AsSpan())
            c.Bool(ref trap.ownerTargetPostSelected);
    }

    public override void Received()
    {
        // Converts the relative delay into a point on the local clock: a delay of 1.5 received at
        // 100.0 gives 101.5. Body must have filled the array first.
        foreach (ref var trap in trapInfoS.AsSpan())
            trap.invokeStartTime = Clock.Now + trap.delay;
    }
}

public struct TrapInfo
{
    public int trap_uid;
    public GameConstants.TeamType owner_teamType;
    public SeatNo owner_seatId;
    public int skill_id;
    public Vector3 position;

    /// <summary>Delay in seconds until the trap is triggered, and the resulting time on the client's clock.</summary>
    public float delay;
    /// <summary>
    /// Not part of the message; Received computes it from the delay.
    /// </summary>
    public double invokeStartTime;
    public bool ownerTargetPostSelected;
}

/// <summary>Reports that a character dodges with a roll.</summary>
public sealed class RollingResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public Vector3 inRotation;
    public Vector3 inPos;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        // The seat number is split around rotation and position, and is complete only after
        // SeatNoHi. The rotation comes before the position, as in RollingRequestPacket.
        c.SeatNoLo(ref inSeatNumber);
        c.Vector3(ref inRotation);
        c.Vector3(ref inPos);
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}

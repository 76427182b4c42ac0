/// <summary>Reports that a character turns.</summary>
public sealed class MoveDirResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public float inRotY;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        // The angle is transferred in tenths, so finer fractions are lost.
        c.Tenths(ref inRotY);
        // Completes the seat number, whose lower part precedes the angle.
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}

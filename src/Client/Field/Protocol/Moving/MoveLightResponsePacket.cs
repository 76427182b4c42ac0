/// <summary>Reports a character's new position and the direction that it faces.</summary>
public sealed class MoveLightResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public Vector3 inPos;
    public float inRotY;
    public bool ignore_range;
    public bool force_prefer;
    public float inRotX;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.Vector3(ref inPos);
        c.Tenths(ref inRotY);
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
        c.Tenths(ref inRotX);
    }
}

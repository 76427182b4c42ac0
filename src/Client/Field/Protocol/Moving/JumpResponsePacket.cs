/// <summary>Reports that a character jumps, and its horizontal speed.</summary>
public sealed class JumpResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public float inInputH;
    public float inInputV;
    public Vector3 inPos;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        // Only the lower part of the seat number comes first. The upper part follows the position,
        // so the number is incomplete until then.
        c.SeatNoLo(ref inSeatNumber);
        c.F32(ref inInputH);
        c.F32(ref inInputV);
        c.Vector3(ref inPos);
        c.SeatNoHi(ref inSeatNumber);
        // Both flags are read without a check for remaining data.
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}
